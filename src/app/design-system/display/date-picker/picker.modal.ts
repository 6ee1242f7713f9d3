/*
 * Shows a wheel of values between a Cancel and a Confirm button and closes the modal with a
 * `PickerResult`. Turning the wheel only updates `chosen`; the value leaves the modal when Confirm
 * is pressed. `PickerService` passes in `columns` and `selected` and turns the result into its
 * answer.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { ButtonComponent } from '../../foundation/button/button.component';
import { PickerComponent, PickerItem } from './picker.component';
import type { PickerResult } from './picker.service';

/** The wheel of PickerService, above the page. */
@Component({
  selector: 'page-picker',
  imports: [ButtonComponent, PickerComponent],
  template: `
    <div class="buttons">
      <zt-button [isLink]="true" [isBlock]="false" (buttonClick)="close({ cancel: true })">
        Cancel
      </zt-button>
      <zt-button [isLink]="true" [isBlock]="false" (buttonClick)="close({ value: chosen() })">
        Confirm
      </zt-button>
    </div>
    <zt-picker
      [items]="items()"
      [value]="chosen()"
      (valueChange)="chosen.set($event.detail.value)"
    />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--zt-space-1) var(--zt-gutter) calc(16px + var(--ion-safe-area-bottom, 0px));
    }
    .buttons {
      display: flex;
      justify-content: space-between;
    }
  `,
})
export class PickerModal {
  static readonly modalName = 'PickerModal';

  private readonly modalService = inject(ModalService);

  readonly columns = input.required<PickerItem['value'][]>();
  readonly selected = input<PickerItem['value'] | null>(null);

  protected readonly items = computed(() => this.columns().map((value) => ({ value })));
  /**
   * Starts at `selected` if the columns contain it, otherwise at the first one: with columns 1 to
   * 100, 7 starts at 7, while null or 250 starts at 1. The comparison is strict, so the string '7'
   * does not match the number 7.
   */
  protected readonly chosen = linkedSignal<PickerItem['value'] | undefined>(() => {
    const selected = this.selected();
    return selected !== null && this.columns().includes(selected) ? selected : this.columns()[0];
  });

  protected close(result: PickerResult): void {
    void this.modalService.dismiss(result);
  }
}
