/** Listed in this order wherever one is chosen. */
export const AustralianState = {
  ACT: 'ACT',
  NSW: 'NSW',
  NT: 'NT',
  QLD: 'QLD',
  SA: 'SA',
  TAS: 'TAS',
  VIC: 'VIC',
  WA: 'WA',
} as const;
export type AustralianState = (typeof AustralianState)[keyof typeof AustralianState];

export const AddressType = {
  /** The mailing address. */
  Primary: 'Primary',
  Residential: 'Residential',
} as const;
export type AddressType = (typeof AddressType)[keyof typeof AddressType];

/** Values of `flatOrBoxType` that mean a postal delivery point and not a dwelling. */
export const PostalDeliveryTypes: readonly string[] = [
  'Care Of Post Office',
  'Community Postal Agent',
  'GPO Box',
  'Locked Bag',
  'Locked Mail Bag Service',
  'Mail Service',
  'PO BOX',
  'PO Box',
  'Private Bag',
  'Private Mail Bag Service',
  'RMB',
  'Roadside Mail Service',
];

/** In the reply of the address validation: there is no such address. */
export const addressNotFoundCode = -1;
