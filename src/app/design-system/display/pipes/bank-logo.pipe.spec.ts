import { TestBed } from '@angular/core/testing';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { BankLogoPipe } from './bank-logo.pipe';

it.each([
  ['*', '3857', undefined],
  ['', '3857', 'accountsBankCbaLogo'],
  ['', '99999', 'accountsBankDefaultLogo'],
  ['', '', undefined],
  ['3857|3952', '3857', undefined],
  ['3857|3952', '3885', 'accountsBankWestpacLogo'],
])('with "%s" hidden, bank "%s" has the logo %s', (hidden, providerId, logo) => {
  TestBed.configureTestingModule({
    providers: [
      BankLogoPipe,
      { provide: FeatureFlagService, useValue: { getFeatureFlagValue: () => hidden } },
    ],
  });
  expect(TestBed.inject(BankLogoPipe).transform(providerId)).toBe(logo);
});
