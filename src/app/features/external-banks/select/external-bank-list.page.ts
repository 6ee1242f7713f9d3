import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';
import { SearchFilterComponent } from '../../../design-system/display/search-filter/search-filter.component';

export interface ChosenBank {
  providerId: string;
  text: string;
}

/** Finds a bank among all that can be connected, and closes with it. */
@Component({
  selector: 'page-external-bank-list',
  imports: [SearchFilterComponent],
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
  protected readonly items = computed(() =>
    this.banks().map(({ id, fullName }) => ({ label: fullName, value: id })),
  );

  constructor() {
    this.store.dispatch(ExternalBanksActions.getExternalBanks());
  }

  protected close(bank?: ChosenBank): void {
    void this.modalService.dismiss(bank);
  }
}
