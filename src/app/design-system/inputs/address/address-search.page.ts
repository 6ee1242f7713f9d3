/*
 * Runs the search and the check of an address through the store. The page dispatches actions and
 * reads the results and busy flags back as signals, but takes the outcome of a check from the
 * action stream, as that must happen once: success closes the page, failure shows an error. Picked
 * and typed addresses share one path from `validateAutoSuggestedAddress` on. The state of the
 * check is reset on success, after an error is closed and when the page is left, so that the next
 * visit starts fresh.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import type { Address } from '../../../data/addresses/address';
import { addressHelpers } from '../../../data/addresses/address-helpers';
import { AddressType } from '../../../data/addresses/addresses';
import { AddressActions, addressSlice } from '../../../data/addresses/address.slice';
import { AlertTileComponent } from '../../display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../foundation/action-page/action-page.component';
import { LinkComponent } from '../../foundation/links/link.component';
import { LoadingIndicatorDirective } from '../../foundation/loader/loading-indicator.directive';
import { BasePage } from '../../foundation/page/base-page';
import { ManualAddressFormComponent } from './manual-address-form.component';
import { SearchAsyncComponent } from './search-async.component';

export interface AddressSearchConfig {
  /** A PO box is no residential address. */
  addressType?: AddressType;
  /** The kind of address in the search bar: "residential". */
  placeholder?: string;
  /** Says that the card will be sent to the mailing address. */
  showMessage?: boolean;
}

/**
 * Finds a postal address in the bank's register, or takes one typed part by part, which the bank
 * checks as well. It closes with the checked address.
 */
@Component({
  selector: 'page-address-search',
  imports: [
    ActionPageComponent,
    AlertTileComponent,
    IonContent,
    LinkComponent,
    LoadingIndicatorDirective,
    ManualAddressFormComponent,
    SearchAsyncComponent,
  ],
  templateUrl: './address-search.page.html',
  styleUrl: './address-search.page.scss',
})
export class AddressSearchPage extends BasePage implements OnInit {
  static readonly modalName = PageKey.AddressSearchPage;

  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly modalService = inject(ModalService);
  private readonly criticalErrorService = inject(CriticalErrorService);

  /** The present address. */
  readonly data = input<Address | null>();
  readonly config = input<AddressSearchConfig>({});

  protected readonly searching = this.store.selectSignal(addressSlice.selectSearching);
  protected readonly searchError = this.store.selectSignal(addressSlice.selectSearchError);
  protected readonly validating = this.store.selectSignal(addressSlice.selectValidating);
  private readonly found = this.store.selectSignal(addressSlice.selectSearchResults);

  protected readonly address = computed(() => addressHelpers.formatAddressObjectForUI(this.data()));
  /**
   * Null stands for a failed search, and so differs from an empty list, which means that nothing
   * was found or the filter left nothing.
   */
  protected readonly results = computed(() =>
    this.searchError()
      ? null
      : addressHelpers.formatAddressSearchResults(
          addressHelpers.filterAddressSearchResults(this.found(), this.config().addressType),
        ),
  );
  /**
   * With "residential" this reads "Search residential address"; without a kind, `filter` drops the
   * gap and it reads "Search address".
   */
  protected readonly placeholder = computed(() =>
    ['Search', this.config().placeholder, 'address'].filter(Boolean).join(' '),
  );
  /**
   * The wish alone is not enough: for an address type other than `Primary` the message stays away.
   */
  protected readonly showMessage = computed(
    () => !!this.config().showMessage && this.config().addressType === AddressType.Primary,
  );
  protected readonly manualMode = signal(false);
  /**
   * Starts without controls; its value is read only when the typed address is sent to be checked.
   */
  protected readonly controlGroup = new FormGroup({});

  /**
   * The last term searched for, kept so that a search can be repeated without it.
   */
  private term = '';

  constructor() {
    super();
    // Subscribed in the constructor because `takeUntilDestroyed` without an argument needs the
    // injection context. It ends the subscription with the page, so that a later answer does not
    // dismiss some other modal.
    this.actions$
      .pipe(ofType(AddressActions.validateAddressSuccess), takeUntilDestroyed())
      .subscribe(({ payload }) => this.close(payload));
    this.actions$
      .pipe(ofType(AddressActions.validateAddressError), takeUntilDestroyed())
      .subscribe(({ payload }) => this.showError(payload));
  }

  ngOnInit(): void {
    // Waits for `ngOnInit`, as inputs have no values in the constructor. An address that was typed
    // by hand opens in manual mode again.
    this.manualMode.set(!!this.data()?.manualMode);
  }

  override ionViewWillEnterChild(): void {
    this.startSearch();
  }

  override ionViewWillLeaveChild(): void {
    this.resetValidateState();
  }

  protected startSearch(): void {
    this.store.dispatch(AddressActions.startSearch());
  }

  /**
   * Called without a term, it repeats the last one, for instance after an error. An empty string
   * counts as a term and is stored.
   */
  protected searchAddress(term = this.term): void {
    this.term = term;
    this.store.dispatch(AddressActions.searchAddress({ payload: term }));
  }

  protected validateAutoSuggestedAddress(address: string): void {
    this.store.dispatch(AddressActions.validateAddress({ payload: address }));
  }

  protected validateManuallyEnteredAddress(): void {
    // Joins the typed parts into one text, the same form as a picked suggestion, so both get the
    // same check.
    this.validateAutoSuggestedAddress(addressHelpers.formatAddress(this.controlGroup.value));
  }

  protected toggleManualMode(): void {
    // Switches the view only; the search term and the form's values are left alone.
    this.manualMode.update((manual) => !manual);
  }

  protected cancelAddress(): void {
    // Dismisses without a value, which tells the opener that no address was chosen.
    void this.modalService.dismiss();
  }

  private resetValidateState(): void {
    this.store.dispatch(AddressActions.resetValidateState());
  }

  private close(address: Address): void {
    this.resetValidateState();
    // The mark travels with the address, so that `ngOnInit` can choose the mode if it is handed in
    // again as `data`. It is put on a copy, since the payload belongs to the action.
    void this.modalService.dismiss(this.manualMode() ? { ...address, manualMode: true } : address);
  }

  private showError(error: string): void {
    // The reset waits until the customer closes the error; until then the store keeps the failed
    // check.
    void this.criticalErrorService.show({ error, closed: () => this.resetValidateState() });
  }
}
