/** What the address register knows: number, street, type, suburb, state, postcode, and a unit or box. */
const rows: [string, string, string, string, string, string, unit?: string, box?: string][] = [
  ['12', 'HARBOUR', 'Street', 'NEWTOWN', 'NSW', '2042'],
  ['12', 'HARBOUR', 'Street', 'NEWTOWN', 'NSW', '2042', '3'],
  ['14', 'HARBOUR', 'Street', 'NEWTOWN', 'NSW', '2042'],
  ['120', 'HARBOUR VIEW', 'Crescent', 'MILSONS POINT', 'NSW', '2061'],
  ['1', 'GEORGE', 'Street', 'SYDNEY', 'NSW', '2000', '1204'],
  ['7', "O'CONNELL", 'Street', 'NORTH MELBOURNE', 'VIC', '3051'],
  ['88', 'COLLINS', 'Street', 'MELBOURNE', 'VIC', '3000', '21'],
  ['5', 'RIVER', 'Terrace', 'KANGAROO POINT', 'QLD', '4169'],
  ['31', 'SALAMANCA', 'Place', 'BATTERY POINT', 'TAS', '7004'],
  ['9', 'NORTH', 'Terrace', 'ADELAIDE', 'SA', '5000'],
  ['64', 'OCEAN', 'Drive', 'COTTESLOE', 'WA', '6011'],
  ['2', 'LAKESIDE', 'Avenue', 'BELCONNEN', 'ACT', '2617'],
  ['', '', '', 'NEWTOWN', 'NSW', '2042', undefined, '118'],
];

/**
 * Raises the letter at the start and after a space or an apostrophe: `O'CONNELL` becomes
 * `O'Connell`, `HARBOUR VIEW` becomes `Harbour View`.
 */
const capital = (text: string) =>
  text.toLowerCase().replace(/(^|[\s'])\w/g, (letter) => letter.toUpperCase());

/**
 * Each row yields a line to read and a record that keeps the capitals of the row.
 */
export const addresses = rows.map(([number, street, type, suburb, state, postCode, unit, box]) => {
  const place = `${capital(suburb)} ${state} ${postCode}`;
  // A box wins over the street: the last row reads `PO Box 118, Newtown NSW 2042`, the second
  // `3/12 Harbour Street, Newtown NSW 2042`. In the record, `fuNbr` and `pdNbr` are left out
  // altogether when there is no unit or box.
  return {
    text: box
      ? `PO Box ${box}, ${place}`
      : `${unit ? `${unit}/` : ''}${number} ${capital(street)} ${type}, ${place}`,
    record: {
      fullStreetNumber: number,
      stName: street,
      stType: type,
      stTypeS: '',
      locName1: suburb,
      state,
      postCode,
      ...(unit && { fuNbr: unit }),
      ...(box && { pdNbr: box }),
      resultInts: [0],
    },
  };
});
