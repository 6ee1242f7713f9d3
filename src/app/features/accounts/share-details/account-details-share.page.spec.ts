/*
 * Renders the sharing sheet for one account and checks that the digits are grouped for the eye
 * while the clipboard gets them ungrouped.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountDetailsSharePage } from './account-details-share.page';

it('shows the numbers in groups, and copies them plain', async () => {
  const copyToClipboard = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: ClipboardService, useValue: { copyToClipboard } },
      { provide: ModalService, useValue: {} },
      { provide: TrackingService, useValue: { trackButton: vi.fn() } },
    ],
  });
  const fixture = TestBed.createComponent(AccountDetailsSharePage);
  // The leading zeros show that the BSB has to stay a string: 000123 is shown as 000-123 and
  // copied as 000123. The number 12345678 is shown as 1234 5678.
  const account = { label: 'Rent', bsb: '000123', number: '12345678' } as Account;
  fixture.componentRef.setInput('account', account);
  await fixture.whenStable();
  const screen: HTMLElement = fixture.nativeElement;
  expect(screen.textContent).toContain('Rent');
  expect(screen.textContent).toContain('BSB 000-123 • Acc 1234 5678');

  // Found by the end of its automation id, which comes from the option's id 'bsb', so whatever
  // precedes it may change.
  screen.querySelector<HTMLElement>('[zt-automation-id$="button-bsb"]')!.click();
  expect(copyToClipboard).toHaveBeenCalledWith('000123');
});
