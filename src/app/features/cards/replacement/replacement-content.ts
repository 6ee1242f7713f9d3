/*
 * Chooses the texts of the confirmation and success pages from the reason and the fraud answer,
 * and builds the order request for the former. Both functions split the cases alike: a damaged
 * card, a card with another reason, and a card without a reason, which exists in the app alone.
 * They depend only on their arguments, so the same answers give matching texts before and after
 * the order.
 */
import type { CardReplacementRequest, CardReplacementState } from '../../../data/cards/card';
import { CardReplacementReason } from '../../../data/cards/cards';

export interface ConfirmationContent {
  heading: string;
  firstParagraph: string;
  secondParagraph?: string;
  cta: string;
  loadingText: string;
  /**
   * Isn't displayed; the confirmation page sends it as the payload of the order.
   */
  request: CardReplacementRequest;
}

export interface ResultContent {
  heading: string;
  firstParagraph: string;
  secondParagraph?: string;
  /** Mark-up. */
  thirdParagraph?: string;
}

/**
 * For damaged cards only, before and after the order. In the other cases the current card stops
 * working at once.
 */
const keepUsing =
  "If it's still working, you can keep using your current physical card and cards added to your digital wallet until your new one arrives.";

export function confirmationContent({
  reason,
  fraudSuspected = false,
}: CardReplacementState): ConfirmationContent {
  // The fraud question isn't part of this path, so the request carries the reason alone.
  if (reason === CardReplacementReason.damaged) {
    return {
      heading: "Let's replace your damaged card",
      firstParagraph:
        'The replacement card will have a new CVV and expiry date. Your card number and PIN will stay the same.',
      secondParagraph: keepUsing,
      cta: 'Replace card',
      loadingText: 'Just a sec...',
      request: { reason },
    };
  }
  // The request needs a reason even when none was chosen: suspected fraud then gives stolen,
  // otherwise lost. A chosen reason is kept, so lost with suspected fraud is sent as lost with
  // fraudSuspected true.
  return {
    heading: reason
      ? "Let's cancel your card and send you a new one"
      : "Let's cancel and replace your card",
    firstParagraph: `Your current card will stop working immediately. You'll get a ${reason ? 'new ' : ''}card with new card details.`,
    secondParagraph: fraudSuspected
      ? 'Once cancelled, call us to report unusual activity on your card.'
      : undefined,
    cta: 'Cancel and order card',
    loadingText: fraudSuspected ? 'Cancelling your card...' : 'Just a sec...',
    request: {
      reason:
        reason ?? (fraudSuspected ? CardReplacementReason.stolen : CardReplacementReason.lost),
      fraudSuspected,
    },
  };
}

/** `walletSentence` may be empty. */
export function resultContent(
  { reason, fraudSuspected }: CardReplacementState,
  walletSentence: string,
  contactHours = '',
): ResultContent {
  if (reason === CardReplacementReason.damaged) {
    return {
      heading: 'Nice, your card is being prepared!',
      firstParagraph: 'This can take up to 24 hours.',
      secondParagraph: keepUsing,
    };
  }
  // With suspected fraud the wallet sentence gives way to the request to call.
  if (reason) {
    const heading = 'Your card is cancelled and a new one is on the way!';
    return fraudSuspected
      ? {
          heading,
          firstParagraph: 'Call us now so we can investigate the suspicious activity on your card.',
          secondParagraph:
            "It's important you do this as soon as possible to give us the best chance at helping you.",
          thirdParagraph: `Our contact hours are<br>${contactHours}`,
        }
      : {
          heading,
          firstParagraph: 'Your physical card will be with you shortly.',
          secondParagraph: walletSentence,
        };
  }
  // With suspected fraud and an empty wallet sentence, trim() removes the space left at the end of
  // the second paragraph.
  return {
    heading: 'Your card is cancelled and a new one is ready!',
    firstParagraph: 'Your new card is available in the app, set a PIN to start using it.',
    ...(fraudSuspected
      ? {
          secondParagraph: `Call our team to secure your account. ${walletSentence}`.trim(),
          thirdParagraph: contactHours,
        }
      : { secondParagraph: walletSentence }),
  };
}
