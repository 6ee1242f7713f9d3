/*
 * Tests the address field and the search page that it opens, with the modal service and the
 * address API replaced by stubs. In the first group the modal answers at once through
 * `willDismiss`, so the field is tried without the page. In the second the page is built alone,
 * and what it hands to `dismiss` is its result. Both groups work on the same address, `home`.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import userEvent from '@testing-library/user-event';
import { Observable, of, throwError } from 'rxjs';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { Address } from '../../../data/addresses/address';
import { AddressApiService } from '../../../data/addresses/address-api.service';
import { provideAddressState } from '../../../data/addresses/provide-address-state';
import { submittedField } from '../testing';
import { AddressSearchPage } from './address-search.page';
import { AddressComponent } from './address.component';

const home: Address = {
  addressString: '7 Smith Street, Carlton VIC 3053',
  streetNumber: '7',
  streetName: 'Smith',
  streetType: 'Street',
  suburb: 'Carlton',
  state: 'VIC',
  postcode: '3053',
};

describe('the address field', () => {
  it.each([
    ['an address', home, home],
    ['nothing, when it was cancelled', {}, null],
    ['nothing, when the customer went back', { systemBackButton: true }, null],
  ])('takes %s from the search page', async (_, result, value) => {
    // Hands the result to the field as soon as it opens the modal. An answer without address
    // parts, such as {} or { systemBackButton: true }, must leave the control null.
    const show = async ({ willDismiss }: ModalRequest) => willDismiss?.(result);
    TestBed.configureTestingModule({ providers: [{ provide: ModalService, useValue: { show } }] });
    const inputs = { label: 'Mailing address', text: 'Find it' };
    const { fixture, group, error } = await submittedField(AddressComponent, null, inputs);
    expect(error()).toBe('Add your mailing address.');

    const button: HTMLElement = fixture.nativeElement.querySelector('button');
    button.click();
    await fixture.whenStable();
    expect(group.value).toEqual({ address: value });
    expect(button.textContent).toContain(value ? home.addressString : 'Find it');

    fixture.componentInstance.resetValue();
    await fixture.whenStable();
    expect(button.textContent).toContain('Find it');
  });

  // With `required` false the required rule is gone, so the error in that case comes from
  // `addressValidator`. Once `poBoxNumber` is '118', the missing street number no longer counts.
  it.each([true, false])('wants a street number, except for a PO box', async (required) => {
    TestBed.configureTestingModule({ providers: [{ provide: ModalService, useValue: {} }] });
    const incomplete = { ...home, streetNumber: null };
    const inputs = { label: 'Address', required };
    const { fixture, group, error } = await submittedField(AddressComponent, incomplete, inputs);
    expect(error()).toBe('Add your address.');

    group.setValue({ address: { ...incomplete, poBoxNumber: '118' } });
    await fixture.whenStable();
    expect(error()).toBe('');
  });
});

describe('the address search', () => {
  // Read again at each call of `searchAddress`, so a test can swap the answer between two searches
  // on an open page.
  let found: Observable<{ result: string[] }>;
  // Shared by the tests of this group and not cleared between them here, so they look at the last
  // call.
  const dismiss = vi.fn();
  const validateAddress = vi.fn(() => of(home));

  async function open(data: Address | null) {
    TestBed.configureTestingModule({
      providers: [
        provideIonicAngular(),
        provideRouter([]),
        provideStore(),
        provideEffects(),
        provideAddressState(),
        { provide: AddressApiService, useValue: { searchAddress: () => found, validateAddress } },
        { provide: ModalService, useValue: { dismiss } },
      ],
    });
    const fixture = TestBed.createComponent(AddressSearchPage);
    fixture.componentRef.setInput('data', data);
    fixture.componentRef.setInput('config', { addressType: 'Residential' });
    // No Ionic outlet runs here to fire this hook, so it is called by hand, once both inputs are
    // set.
    fixture.componentInstance.ionViewWillEnter();
    await fixture.whenStable();
    const screen: HTMLElement = fixture.nativeElement;
    const press = async (text: string) => {
      // Matches the whole trimmed text; if no button or link has it, the click throws and the test
      // fails.
      const buttons = [...screen.querySelectorAll<HTMLElement>('button, a')];
      buttons.find((button) => button.textContent?.trim() === text)!.click();
      await fixture.whenStable();
    };
    return { screen, press };
  }

  it('offers to try a failed search again, leaves out PO boxes and closes with the checked address', async () => {
    found = throwError(() => new Error('No connection'));
    const { screen, press } = await open(null);
    await userEvent.type(screen.querySelector('input[type=search]')!, 'smith');
    await vi.waitFor(() => expect(screen.textContent).toContain('Please try again'));

    found = of({ result: [home.addressString!, 'PO Box 7, Carlton VIC 3053'] });
    await press('Try again');
    expect(screen.textContent).not.toContain('PO Box');
    await press(home.addressString!);
    expect(dismiss).toHaveBeenLastCalledWith(home);
  });

  it('checks an address that was typed by hand, and opens with it again', async () => {
    const { press } = await open({ ...home, unitNumber: '5', manualMode: true });
    await press('Save');

    // The checked address takes the place of the typed one, so `unitNumber` is gone from the
    // result, while `manualMode` is carried over.
    await vi.waitFor(() => expect(dismiss).toHaveBeenLastCalledWith({ ...home, manualMode: true }));
    // Unit 5 and number 7 are joined as 5/7, followed by street, suburb, state and postcode.
    expect(validateAddress).toHaveBeenLastCalledWith('5/7 Smith Street, Carlton VIC 3053');
  });
});
