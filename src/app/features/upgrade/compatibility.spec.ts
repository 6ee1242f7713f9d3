/*
 * Checks how a phone and a list of supported systems turn into a block level, a countdown and a
 * verdict on the device. End dates are computed from today, so the tests don't age.
 */
import { addDays, format } from 'date-fns';
import { compatibilityOf } from './compatibility';

const endDate = (days: number) => format(addDays(new Date(), days), 'yyyy-MM-dd');
/**
 * Version 15.8 lies between the minimums used below: older than 16 and 17, but not older than 15.
 */
const phone = { platform: 'ios', model: 'iPhone10,1', deviceVersion: '15.8' } as const;

// The rows sit on both sides of each limit, at 0, 14 and 60 days.
it.each([
  [0, 'hardblock'],
  [1, 'nearEnd'],
  [14, 'nearEnd'],
  [15, 'halfway'],
  [60, 'halfway'],
  [61, 'noBlock'],
])('with %s days left the level is %s', (days, level) => {
  const systems = [{ endDate: endDate(days), minCompatibleOS: '16' }];
  expect(compatibilityOf(phone, systems)).toEqual({
    level,
    isCompatibleDevice: true,
    countdown: days,
  });
});

it('goes by the first change that leaves the phone out', () => {
  // Deliberately out of date order. The entry at -5 asks for 15, which 15.8 meets, so it drops
  // out; of the other two, 10 days comes before 40.
  const systems = [
    { endDate: endDate(40), minCompatibleOS: '17' },
    { endDate: endDate(10), minCompatibleOS: '16' },
    { endDate: endDate(-5), minCompatibleOS: '15' },
  ];
  expect(compatibilityOf(phone, systems)).toMatchObject({ level: 'nearEnd', countdown: 10 });
});

it('tells a phone that no update can help', () => {
  const systems = [{ endDate: endDate(20), incompatibleDevices: [phone.model] }];
  expect(compatibilityOf(phone, systems).isCompatibleDevice).toBe(false);
  expect(compatibilityOf({ ...phone, platform: 'android' }, systems).level).toBe('noBlock');
});

it('asks for an update as long as one helps', () => {
  const systems = [
    { endDate: endDate(10), minCompatibleOS: '16' },
    { endDate: endDate(300), incompatibleDevices: [phone.model] },
  ];
  expect(compatibilityOf(phone, systems)).toMatchObject({
    countdown: 10,
    isCompatibleDevice: true,
  });
});

it('lets a phone pass whose version is not known', () => {
  // With version 15.8 the same list would give a hard block, as no days are left.
  const systems = [{ endDate: endDate(0), minCompatibleOS: '16' }];
  expect(compatibilityOf({ ...phone, deviceVersion: '' }, systems).level).toBe('noBlock');
});
