/*
 * Decides whether a reminder switch may change, asking for push consent when it is being turned
 * on. It explains a missing permission or a failure to the customer itself, so a caller only needs
 * the boolean and should stay silent on false. It saves nothing about the bill; that remains with
 * the caller.
 */
import { inject, Service } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { PushConsentService } from '../../../data/notifications/push-consent.service';
import { pushPermissionRequiredDialog } from '../../../data/notifications/push-dialogs';
import { PushPreferenceId } from '../../../data/notifications/push-preferences';

/**
 * Wording for the two things that may be lacking, push itself and the payments preference, handed
 * as a whole to the consent service.
 */
const questions = {
  push: {
    title: 'Enable push notifications',
    message: "You'll need to enable push notifications before we can send you bill reminders.",
  },
  preference: {
    title: 'Do you want to enable incoming and outgoing payments notifications?',
    message: "You'll need to enable this to get your bill reminders.",
  },
  showSuccessDialog: true,
};

/** The bank reminds by push message, so a reminder needs the customer's consent to those. */
@Service()
export class BillReminderService {
  private readonly pushConsentService = inject(PushConsentService);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly appMetadataService = inject(AppMetadataService);

  /** Whether the switch may turn. Off is never a question. */
  async accepts(isOn: boolean): Promise<boolean> {
    const { environment, platform } = this.appMetadataService.metadata;
    // Three cases pass without asking: turning off, the staff environment and the dom platform.
    if (!isOn || environment === 'staff' || platform === 'dom') {
      return true;
    }
    // Taken before the first await, so that it marks where the customer was when asking. The
    // function it returns is called only after a failure, to tell whether they are still there.
    const isStillHere = this.whereabouts.note();
    const consent = await this.pushConsentService.obtain(
      PushPreferenceId.pushDepositWithdrawal,
      questions,
    );
    // These two outcomes get a message. Any other than 'given' ends quietly in false.
    if (consent === 'notPermitted') {
      await this.dialogService.show(pushPermissionRequiredDialog);
    } else if (consent === 'failed') {
      await this.whereabouts.tellFailure(isStillHere(), "We couldn't turn on bill reminders.");
    }
    return consent === 'given';
  }
}
