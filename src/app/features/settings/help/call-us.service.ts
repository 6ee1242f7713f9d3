/*
 * Opens the sheet with the phone numbers and carries out the calls picked there.
 * `openActionSheet()` hands the modal the `lines`, each with a `call()` that comes back here:
 * first `callNumberHelper()` passes the number to the phone, then `track()` records the choice.
 */
import { inject, Service } from '@angular/core';
import { AppLauncher } from '@capacitor/app-launcher';
import { SupportNumbers } from '../../../core/config/support-numbers';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { ChatSourcePage } from '../../../data/chat/chat-source';
import { InternationalAusPhoneNumberPipe } from '../../../design-system/display/pipes/international-aus-phone-number.pipe';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import type { SupportLine } from './support-line';

export interface CallUsOptions {
  title?: string | null;
  /** Also says when somebody is there. */
  showContactHours?: boolean;
  /** Offers the chat too; the team sees where the customer came from. */
  chatSource?: ChatSourcePage;
}

/** The one way to offer a call to the bank. */
@Service()
export class CallUsService {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The order here is the order of the buttons. The overseas entry also reads its own formatted
   * number back as `lines[1]` when it is called, so moving the entries means changing that index
   * too.
   */
  private readonly lines: SupportLine[] = [
    {
      number: SupportNumbers.domesticDisplay,
      buttonText: 'in Australia',
      call: async () => {
        // Awaited before tracking: if the phone refuses the URL, the error goes to the caller and
        // no call is recorded.
        await this.callNumberHelper(SupportNumbers.domestic);
        this.track('Call us: Australia', `Click: In Australia ${SupportNumbers.domesticDisplay}`);
      },
    },
    {
      number: new InternationalAusPhoneNumberPipe().transform(SupportNumbers.international),
      buttonText: 'from overseas',
      call: async () => {
        await this.callNumberHelper(SupportNumbers.international);
        this.track('Call us: Overseas', `Click: Overseas ${this.lines[1].number}`);
      },
    },
  ];

  async openActionSheet({
    title,
    showContactHours,
    chatSource,
  }: CallUsOptions = {}): Promise<void> {
    // Imported on demand, so the modal's code is loaded when a sheet is first opened and not
    // together with this service.
    const { CallUsModal } = await import('./call-us.modal');
    await this.actionSheetService.create({
      actionSheetId: ActionSheetId.CallUs,
      page: CallUsModal,
      title: title ?? 'Get in touch',
      showContactHours,
      chatSource,
      lines: this.lines,
    });
  }

  /** Hands the number to the phone's dialler. */
  async callNumberHelper(number: string): Promise<void> {
    // Adds the scheme only where it is missing: "123" becomes "tel:123", while "tel:123" stays as
    // it is and does not get a second prefix.
    await AppLauncher.openUrl({ url: number.startsWith('tel:') ? number : `tel:${number}` });
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.callUs, action, label);
  }
}
