import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../core/helpers/plain-text';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { getTransactionDisplayName } from '../payments/upcoming-payments-helpers';
import { cancelRequest, MbScheduledPaymentsService } from './mb-scheduled-payments.service';
import { isFor } from './schedule-comparison';
import type { ScheduledTransfer } from './scheduled-transfer';

/**
 * A payment that gets another paying account is scheduled twice for a moment. Whoever is logged out or closes the app
 * just then hears of it after the next log-in: it would be paid from both.
 */
@Service()
export class UnfinishedSwitchService {
  private readonly store = inject(Store);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly scheduledPaymentsService = inject(MbScheduledPaymentsService);
  private readonly replaced = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('replacedSchedule'),
  );

  /** The id of the payment that is to be replaced, before anything is sent; null once the end is known. */
  note(replacedSchedule: string | null): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { replacedSchedule } }),
    );
  }

  /** The payment that is to be replaced, if the new one is there beside it. Undefined while nobody can tell. */
  async findTwice(): Promise<ScheduledTransfer | null | undefined> {
    const id = this.replaced();
    const list = id && (await this.scheduledPaymentsService.refresh());
    if (!list) {
      return undefined;
    }
    const payment = list.find(({ transferId }) => transferId === id);
    return payment && list.some((other) => isSameFromElsewhere(other, payment)) ? payment : null;
  }

  async tell(): Promise<void> {
    const payment = await this.findTwice();
    if (payment === undefined) {
      return;
    }
    if (payment) {
      await this.whereabouts.atRest();
    }
    this.note(null);
    if (payment) {
      const name = plainTextToHtml(getTransactionDisplayName(payment));
      await this.dialogService.show({
        type: 'error',
        title: 'A payment is scheduled twice',
        message: `We scheduled “${name}” from the account you chose, but didn't cancel the earlier one. Please cancel that one, or it will be paid from both.`,
        buttons: [{ text: 'OK' }],
      });
    }
  }
}

const isSameFromElsewhere = (other: ScheduledTransfer, payment: ScheduledTransfer) =>
  other.accountNumber !== payment.accountNumber &&
  other.transferAmount === payment.transferAmount &&
  other.frequency === payment.frequency &&
  isFor(other, cancelRequest(payment));
