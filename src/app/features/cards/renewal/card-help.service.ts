import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ChatOpenButtonLabel, ChatTrackingLabel } from '../../../device/telemetry/chat-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { cardHelper } from '../../../data/cards/card-helper';
import { CardRenewalType } from '../../../data/cards/cards';
import { selectCardReplacements } from '../../../data/cards/cards.selectors';
import { ChatService } from '../../../data/chat/chat.service';
import type { ChatSourcePage } from '../../../data/chat/chat-source';
import { CallUsService } from '../../settings/public-widgets';

/** Brings customers who ask about a new card to the bank: by chat where it is offered, else by phone. */
@Service()
export class CardHelpService {
  private readonly chatService = inject(ChatService);
  private readonly callUsService = inject(CallUsService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly replacements = inject(Store).selectSignal(selectCardReplacements);

  /** About a card that is renewed. `title` is that of the sheet with the numbers. */
  askAboutRenewal(source: ChatSourcePage, title?: string): void {
    this.ask(CardRenewalType.expired, source, title);
  }

  /** About a card that takes the place of a lost, stolen or damaged one. */
  askAboutReplacement(): void {
    const latest = cardHelper.getMostRecentCardReplacement(this.replacements());
    this.ask(CardRenewalType.replaced, cardHelper.getChatEventFromCardReplacement(latest));
  }

  private ask(type: CardRenewalType, source: ChatSourcePage, title?: string): void {
    const isRenewal = type === CardRenewalType.expired;
    const flags = ['chat', isRenewal ? 'cardExpiryChat' : 'cardReplacementChat'] as const;
    if (!flags.every((flag) => this.featureFlagService.isFeatureEnabled(flag, true))) {
      void this.callUsService.openActionSheet({ title });
      return;
    }
    this.trackingService.trackButton(
      isRenewal
        ? ChatOpenButtonLabel.OpenChatCardExpiryButton
        : ChatOpenButtonLabel.OpenChatCardReplacementButton,
      ChatTrackingLabel.OpenChat,
    );
    this.chatService.openChat(source, true);
  }
}
