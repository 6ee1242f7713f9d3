/*
 * Follows the one-time passcode in the store and opens a dialog for it, one code after another. A
 * newer code first closes the dialog of the one before. The `dialog` field tells who closed it: if
 * it still holds the dialog, the service did not, and the code is cleared from the store; if the
 * service has emptied it, the store stays as it is.
 */
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { concatMap, filter } from 'rxjs';
import { DialogService } from '../../../core/overlays/dialog.service';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { selectOneTimePasscode } from '../../../data/insights/insights.selectors';

/** Shows each one-time passcode that comes with the insights, once. The home page provides it. */
@Injectable()
export class PasscodeWatchService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly code = this.store.selectSignal(selectOneTimePasscode);
  private dialog?: HTMLIonPopoverElement;

  constructor() {
    const destroyRef = inject(DestroyRef);
    destroyRef.onDestroy(() => void this.closeDialog());
    this.store
      .select(selectOneTimePasscode)
      .pipe(
        filter((code) => !!code),
        concatMap((code) => this.show(code!)),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe();
  }

  private async show(oneTimePasscode: string): Promise<void> {
    await this.closeDialog();
    const { OneTimePasscodeDialogComponent } = await import('./one-time-passcode-dialog.component');
    const dialog = await this.dialogService.create(
      { dialogComponent: OneTimePasscodeDialogComponent, oneTimePasscode },
      {
        didDismiss: () => {
          if (this.dialog === dialog) {
            this.dialog = undefined;
            this.store.dispatch(InsightsActions.clearOneTimePasscode());
          }
        },
      },
    );
    // The import and the creation take time, so the code in the store is compared again before
    // anything shows.
    if (this.code() !== oneTimePasscode) {
      dialog.remove(); // the customer has logged out meanwhile
      return;
    }
    this.dialog = dialog;
    await dialog.present();
  }

  /**
   * Empties the field before it dismisses, so that `didDismiss` finds no match there and leaves
   * the store alone. Otherwise closing an old dialog would clear the code that has just replaced
   * it.
   */
  private async closeDialog(): Promise<void> {
    const { dialog } = this;
    this.dialog = undefined;
    await dialog?.dismiss();
  }
}
