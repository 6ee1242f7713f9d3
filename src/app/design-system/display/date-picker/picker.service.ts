import { inject, Service } from '@angular/core';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';

type Value = string | number;

export interface PickerOptions extends NonNullable<ModalRequest['options']> {
  onSelect?: (value: Value) => void;
  onCancel?: () => void;
}

/** What the wheel closes with. */
export interface PickerResult {
  value?: Value;
  cancel?: true;
  systemBackButton?: true;
}

/** Asks for one value on a wheel. */
@Service()
export class PickerService {
  private readonly modalService = inject(ModalService);

  readonly defaultColumnOptions = Array.from({ length: 100 }, (_, index) => index + 1);

  private open?: HTMLIonModalElement;

  /**
   * Gives the confirmed value, `{ cancel: true }` when the customer went back, or `selected` when the
   * app closed the wheel.
   */
  async openPicker<T extends Value = number>(
    { onSelect, onCancel, ...options }: PickerOptions = {},
    selected: T | null = null,
    columns = this.defaultColumnOptions as T[],
  ): Promise<T | { cancel: true } | null> {
    const { PickerModal } = await import('./picker.modal');
    return new Promise((resolve, reject) => {
      this.modalService
        .show<PickerResult>({
          modalComponent: PickerModal,
          data: { columns, selected },
          options: { backdropDismiss: false, cssClass: 'zt-picker-modal', mode: 'ios', ...options },
          didDismiss: ({ value, cancel, systemBackButton } = {}) => {
            this.open = undefined;
            if (cancel || systemBackButton) {
              onCancel?.();
              resolve({ cancel: true });
            } else if (value !== undefined) {
              onSelect?.(value);
              resolve(value as T);
            } else {
              resolve(selected);
            }
          },
        })
        .then((modal) => (this.open = modal), reject);
    });
  }

  async isPickerOpen(): Promise<boolean> {
    return !!this.open;
  }

  /** Closes the wheel, which then answers with the value that it was opened with. */
  async dismiss(data: PickerResult = {}): Promise<boolean> {
    return this.open ? this.open.dismiss(data) : true;
  }

  /** For the end of a session. */
  async dismissOpenPicker(): Promise<boolean> {
    return this.open ? this.dismiss() : false;
  }
}
