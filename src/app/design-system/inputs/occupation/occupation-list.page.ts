/*
 * Shows a searchable list of occupations in a modal and hands the picked one back to whoever
 * opened it. Starting the page dispatches a load; the store feeds the occupations and a possible
 * load error back as signals, which the template turns into search items and an error tile whose
 * retry dispatches the same load again. Picking an item dismisses the modal with data, cancelling
 * dismisses it without.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { Store } from '@ngrx/store';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import {
  OccupationActions,
  occupationSlice,
  selectOccupations,
} from '../../../data/reference-data/occupation.slice';
import { AlertTileComponent } from '../../display/alert-tile/alert-tile.component';
import { SearchFilterComponent } from '../../display/search-filter/search-filter.component';

interface OccupationItem {
  label: string;
  value: number;
}

/**
 * Finds an occupation in the bank's list and closes with it, `{ id, description }`. The page's route needs
 * `provideReferenceDataState()`.
 */
@Component({
  selector: 'mb-page-occupation-list',
  imports: [AlertTileComponent, SearchFilterComponent],
  template: `
    <zt-search-filter
      [list]="list()"
      searchLabel="Search for your occupation"
      noResultsText="Can't find your occupation? Try searching for a more generic term."
      (selected)="choose($event)"
      (cancelled)="cancel()"
    >
      @if (error(); as error) {
        <zt-alert-tile supplementaryContent [description]="error" retryable (retry)="load()" />
      }
    </zt-search-filter>
  `,
})
export class OccupationListPage implements OnInit {
  static readonly modalName = PageKey.OccupationListPage;

  /**
   * Must stay above the signals below, since field initialisers run in order and those read
   * this.store.
   */
  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);
  private readonly occupations = this.store.selectSignal(selectOccupations);

  protected readonly error = this.store.selectSignal(occupationSlice.selectOccupationsLoadError);
  /**
   * The search filter deals in label and value, so { id: 7, description: 'Nurse' } becomes {
   * label: 'Nurse', value: 7 }. The choose method undoes this renaming, so the two must change
   * together.
   */
  protected readonly list = computed(() => ({
    items: this.occupations().map(({ id, description }) => ({ label: description, value: id })),
  }));

  ngOnInit(): void {
    this.load();
  }

  protected load(): void {
    this.store.dispatch(OccupationActions.getOccupations());
  }

  protected choose({ label, value }: OccupationItem): void {
    void this.modalService.dismiss({ description: label, id: value });
  }

  protected cancel(): void {
    void this.modalService.dismiss();
  }
}
