import { TestBed } from '@angular/core/testing';
import { AppMetadataService } from './app-metadata.service';

it.each([
  ['9', false],
  ['10', true],
  ['14', true],
  // The theme is set before the phone has told its version. An older one asks for no dark mode.
  ['', true],
])('knows whether Android %s has a dark mode', (deviceVersion, expected) => {
  const service = TestBed.inject(AppMetadataService);
  service.update({ isAndroidNative: true, deviceVersion });
  expect(service.hasDarkMode()).toBe(expected);
});
