/*
 * Checks that versions are compared part by part as numbers, not as text.
 */
import { VersionHelper } from './version-helper';

// A missing part ranks below 0, so 1.2 is older than 1.2.0; x and y tie.
it.each([
  ['1.9.0', '1.10.0', true],
  ['2.0.0', '1.10.0', false],
  ['1.2', '1.2.0', true],
  ['1.2.3.4', '1.2.3.5', false],
  ['1.x.9', '1.y.1', false],
  ['', '1.0.0', false],
])('version "%s" is older than %s: %s', (current, minimum, older) => {
  expect(VersionHelper.isOlderVersion(current, minimum)).toBe(older);
});
