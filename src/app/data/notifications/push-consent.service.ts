import { inject, Service } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { filter, firstValueFrom } from 'rxjs';
import { DialogService } from '../../core/overlays/dialog.service';
import { PushNotificationStore } from './push-notification.store';
import type { PushPreferenceId } from './push-preferences';

interface Question {
  title: string;
  message: string;
}

/** What the customer is asked when all push messages are off, and when only this kind is. */
interface ConsentQuestions<Q extends Question> {
  push: Q;
  preference: Q;
  /** Hears of a no, and of a yes that the bank has accepted. */
  answered?: (question: Q, isEnabled: boolean) => void;
  /** Says so when the bank has accepted. */
  showSuccessDialog?: boolean;
}

export type PushConsent = 'given' | 'declined' | 'notPermitted' | 'failed';

/** For what the customer sets up and the bank then tells by push message. */
@Service()
export class PushConsentService {
  private readonly dialogService = inject(DialogService);
  private readonly pushNotificationStore = inject(PushNotificationStore);
  private readonly inProgress$ = toObservable(this.pushNotificationStore.isPushUpdateInProgress);

  /** Asks for what is missing. The consent is given only when the bank has accepted it. */
  async obtain<Q extends Question>(
    preference: PushPreferenceId,
    questions: ConsentQuestions<Q>,
  ): Promise<PushConsent> {
    const push = this.pushNotificationStore;
    if (!push.hasPermission() && !(await push.fetchPushToken())) {
      return 'notPermitted';
    }
    const { pushEnabled, [preference]: isWanted } = push.pushNotificationPreferences();
    if (pushEnabled && isWanted) {
      return 'given';
    }
    const { showSuccessDialog } = questions;
    const question = pushEnabled ? questions.preference : questions.push;
    const isEnabled = await this.offerToEnable(question);
    if (!isEnabled) {
      questions.answered?.(question, false);
      return 'declined';
    }
    if (pushEnabled) {
      push.updatePushNotificationPreferences({
        subscription: { [preference]: true },
        showSuccessDialog,
      });
    } else {
      push.enableAllPushNotifications({ showSuccessDialog });
    }
    if (!(await this.isAccepted())) {
      return 'failed';
    }
    questions.answered?.(question, true);
    return 'given';
  }

  /** What the bank says to the change that was just made. */
  async isAccepted(): Promise<boolean> {
    const { hasPushUpdatedSuccess, isPushUpdateInProgress } = this.pushNotificationStore;
    // What the stream says first may be older than the request.
    await firstValueFrom(this.inProgress$.pipe(filter(() => !isPushUpdateInProgress())));
    return hasPushUpdatedSuccess();
  }

  /** Whoever taps beside the question does not want it. */
  private async offerToEnable({ title, message }: Question): Promise<boolean> {
    const answer = await this.dialogService.query({
      type: 'info',
      title,
      message,
      buttonsStacked: true,
      buttons: [{ text: 'Enable' }, { text: 'No, go back', secondary: true }],
    });
    return answer === 'Enable';
  }
}
