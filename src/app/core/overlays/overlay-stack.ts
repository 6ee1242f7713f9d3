import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { Subscription } from 'rxjs';
import { BackButtonPriority } from './back-button-priority';
import { SecondTapService } from './second-tap.service';
import { topOverlay, willDismiss } from './top-overlay';

type Overlay = HTMLIonModalElement | HTMLIonPopoverElement;

/** How an overlay closed: what it was dismissed with, and the role, such as "backdrop". */
export interface DismissEvent<T = unknown> {
  data?: T;
  role?: string;
}

interface OverlayHandlers {
  backButtonPriority: number;
  backButton: () => void;
  willDismiss: (detail: DismissEvent) => void;
  didDismiss: (detail: DismissEvent) => void;
}

/**
 * The open overlays of one service, the newest last. An overlay that has begun to close is no longer
 * among them, so that nothing closes twice or takes the next one with it.
 */
export class OverlayStack<T extends Overlay> {
  private readonly platform = inject(Platform);
  private readonly secondTap = inject(SecondTapService);
  private overlays: T[] = [];

  get top(): T | undefined {
    return this.overlays.at(-1);
  }

  /** Follows an overlay from its presentation until it has closed, however that happens. */
  track(overlay: T, { backButtonPriority, backButton, ...handlers }: OverlayHandlers): void {
    let backButtonHandler: Subscription | undefined;
    overlay.addEventListener(
      'willPresent',
      () => {
        this.overlays.push(overlay);
        backButtonHandler = this.platform.backButton.subscribe(({ register }) => {
          // Whatever its kind, only what lies on top closes.
          if (topOverlay() === overlay) {
            register(BackButtonPriority.Held + backButtonPriority, backButton);
          }
        });
      },
      { once: true },
    );
    // Escape is the keyboard's back button. Where a tap beside the overlay closes it, Ionic listens itself.
    overlay.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape' && !overlay.backdropDismiss) {
        backButton();
      }
    });
    overlay.addEventListener('didPresent', () => this.secondTap.stands(), { once: true });
    void overlay.onWillDismiss().then((detail) => {
      this.forget(overlay);
      this.secondTap.closes();
      overlay.setAttribute(willDismiss, 'true');
      overlay.focusTrap = false; // while it fades away, what follows may have the focus
      handlers.willDismiss(detail);
    });
    void overlay.onDidDismiss().then((detail) => {
      backButtonHandler?.unsubscribe();
      this.secondTap.stands();
      handlers.didDismiss(detail);
    });
  }

  /** Closes an overlay, by default the newest; false when there is none or it would not close. */
  async dismiss(data?: unknown, overlay: T | undefined = this.top): Promise<boolean> {
    if (!overlay) {
      return false;
    }
    this.forget(overlay);
    // Ionic begins only when the overlay has opened. For everybody else it is closing from now on.
    overlay.setAttribute(willDismiss, overlay.getAttribute(willDismiss) ?? 'asked');
    const closed = await overlay.dismiss(data);
    // It also says no when somebody else, such as the back button, was about to close it.
    if (!closed && overlay.getAttribute(willDismiss) === 'asked') {
      overlay.removeAttribute(willDismiss);
      this.overlays.push(overlay);
    }
    return closed;
  }

  private forget(overlay: T): void {
    this.overlays = this.overlays.filter((other) => other !== overlay);
  }
}
