/*
 * Lets the customer search the banks held in the store and hands the chosen one back to whoever
 * opened this modal. Creating the page dispatches a load, and the search filter gets the store's
 * banks as label and value pairs. A load error adds a tile whose retry dispatches the same load
 * again. Choosing an entry dismisses the modal with a ChosenBank, cancelling dismisses it with
 * nothing.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SearchFilterComponent } from '../../../design-system/display/search-filter/search-filter.component';

/**
 * What the modal closes with: the bank's id as a string, and the full name the customer saw in the
 * list.
 */
export interface ChosenBank {
  providerId: string;
  text: string;
}

/** Finds a bank among all that can be connected, and closes with it. */
@Component({
  selector: 'page-external-bank-list',
  imports: [AlertTileComponent, SearchFilterComponent],
  template: `
    <zt-search-filter
      searchLabel="Search for banks"
      [list]="{ items: items() }"
      (selected)="close({ providerId: $event.value, text: $event.label })"
      (cancelled)="close()"
    >
      @if (items().length) {
        <p supplementaryContent class="font-secondary">
          No results found - Your financial institution may not be supported right now.
        </p>
      }
      @if (failed()) {
        <zt-alert-tile supplementaryContent [description]="errorText" retryable (retry)="load()" />
      }
    </zt-search-filter>
  `,
  styles: `
    p {
      margin: var(--zt-space-5) 0;
      color: var(--zt-text-secondary);
    }
  `,
})
export class ExternalBankListPage {
  static readonly modalName = PageKey.ExternalBankListPage;

  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);

  private readonly banks = this.store.selectSignal(externalBanksSlice.selectExternalBanks);
  protected readonly failed = this.store.selectSignal(
    externalBanksSlice.selectExternalBanksLoadError,
  );
  protected readonly errorText = DefaultErrorMessage;
  /**
   * A bank { id: '7', fullName: 'Example Bank' } becomes { label: 'Example Bank', value: '7' };
   * the template's selected handler maps this back to providerId and text, so both mappings must
   * change together.
   */
  protected readonly items = computed(() =>
    this.banks().map(({ id, fullName }) => ({ label: fullName, value: id })),
  );

  constructor() {
    this.load();
  }

  protected load(): void {
    this.store.dispatch(ExternalBanksActions.getExternalBanks());
  }

  /**
   * Without an argument this is a cancel, so an opener has to cope with an empty result.
   */
  protected close(bank?: ChosenBank): void {
    void this.modalService.dismiss(bank);
  }
}
