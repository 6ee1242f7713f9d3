/*
 * Ties a long-press drag over a list of accounts to highlighting, haptics, a toast and the start
 * of a transfer. Two signals hold the state of the drag: its start sets the one, moves set or
 * clear the other, and the drop reads both. The end of the drag clears them, so they have to be
 * read before that. Accounts are looked up in the store by the id on the element, so an element
 * whose id isn't there takes no part.
 */
import { DestroyRef, ElementRef, inject, type Signal, signal } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ToastService } from '../../../core/overlays/toast.service';
import { HapticsService } from '../../../device/haptics.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InternalOrExternal } from '../../../data/payments/payments';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { DragIndicator } from './drag-indicator';
import { createLongPressDrag, type Drag } from './long-press-drag';
import type { Point } from './pointer';

const longPressDuration = 400;
/** Part of the window's height at its top and bottom where the list scrolls by itself. */
const edgeZone = 0.1;
/** Pixels in the time of a frame, right at the edge. */
const fastestScroll = 15;
const frameTime = 16;
/** Milliseconds in which the coin goes before the next page comes. */
const startDelay = 100;

/**
 * Lets customers hold one of their accounts and drop it on another to transfer money between the two.
 * Call it where a component is created; its own accounts are the elements with `data-account-id`. The
 * result tells which ones to highlight.
 */
export function setupDragToTransfer(): {
  fromTarget: Signal<string | null>;
  toTarget: Signal<string | null>;
} {
  const sendMoney = inject(SEND_MONEY);
  const toastService = inject(ToastService);
  const hapticsService = inject(HapticsService);
  const trackingService = inject(TrackingService);
  const featureFlagService = inject(FeatureFlagService);
  const container = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

  const from = signal<string | null>(null);
  const to = signal<string | null>(null);
  const indicator = new DragIndicator();
  let toast: Promise<HTMLIonToastElement> | undefined;
  let scrolling = 0;

  // A function, so that the flags are asked at each press and not once at setup.
  const isOn = () =>
    featureFlagService.isFeatureEnabled('dragToTransfer') &&
    // The earlier pages know only one of the two accounts.
    featureFlagService.isFeatureEnabled('sendMoneyTransferFlow');
  // The element touched may be a text or an icon inside the account, so this goes up to the
  // nearest one with an id. Gives undefined outside of an account or for an id that the store
  // doesn't list.
  const accountOf = (element: Element) => {
    const id = element.closest('[data-account-id]')?.getAttribute('data-account-id');
    return accounts().find((account) => account.id === id);
  };
  // Goes by coordinates, because the list can scroll under a finger that stays still. Elements
  // outside of the container are dropped, so a toast lying on top doesn't hide the account below
  // it.
  const accountAt = ({ x, y }: Point) =>
    document
      .elementsFromPoint(x, y)
      .filter((element) => container.contains(element))
      .map(accountOf)
      .find(Boolean);
  // Keeps the promise instead of the toast, so that onEnd can also dismiss one that is still being
  // created. Its callbacks run in the order they were added: present, then dismiss.
  const tell = (message: string) => {
    toast = toastService.create(message, { position: 'bottom' });
    void toast.then((created) => created.present());
  };
  const impact = () => {
    if (Capacitor.getPlatform() === 'ios') {
      void hapticsService.light();
    }
  };

  // A move starts a loop of frames that goes on by itself, so a finger resting at the edge keeps
  // the list scrolling. The former loop is cancelled first, or several would add up.
  const scroll = ({ position: { y }, scrollContainer }: Drag) => {
    cancelAnimationFrame(scrolling);
    const zone = window.innerHeight * edgeZone;
    // How far the finger is inside a zone, negative at the top. In a window 800 pixels high the
    // zones are 80: y 40 gives -40 and scrolls up, y 760 gives 40 and scrolls down, y 400 gives 0
    // and stops.
    const depth = y < zone ? y - zone : Math.max(0, y - (window.innerHeight - zone));
    if (!scrollContainer || !depth) {
      return;
    }
    let before = performance.now();
    const step = (now: number) => {
      // A depth of 40 in a zone of 80 is half of the fastest, 7.5 pixels in 16 ms. A frame of 8 ms
      // moves 3.75, so the speed doesn't depend on the screen's refresh rate.
      const top = (depth / zone) * fastestScroll * ((now - before) / frameTime);
      scrollContainer.scrollBy({ top, behavior: 'instant' });
      before = now;
      scrolling = requestAnimationFrame(step);
    };
    scrolling = requestAnimationFrame(step);
  };

  const detach = createLongPressDrag({
    container,
    longPressDuration,
    // Lets through accounts that can't be transferred from as well, so that onDragStart can say
    // so.
    accepts: (target) => isOn() && !!accountOf(target),
    onDragStart: ({ position, target }) => {
      const account = accountOf(target)!;
      if (!accountHelpers.canTransferFrom(account)) {
        tell("Can't transfer from this account");
        // Refuses the drag. onEnd isn't called after that, so it doesn't take this message away
        // again.
        return false;
      }
      indicator.start(position);
      tell('Drag between accounts to transfer');
      impact();
      void hapticsService.selectionStart();
      from.set(account.id);
      return true;
    },
    onDragMove: (drag) => {
      indicator.update(drag.position);
      scroll(drag);
      const id = accountAt(drag.position)?.id ?? null;
      const target = id === from() ? null : id;
      // Moves come far more often than a new target, and without this check each would give haptic
      // feedback. Leaving an account counts as a change too, from its id to null.
      if (target !== to()) {
        void hapticsService.selectionChanged();
        to.set(target);
      }
    },
    onDragEnd: () => {
      // Looked up afresh at the drop. A null id, as over no account or over the one the drag came
      // from, finds nothing, and the drop is ignored.
      const [fromInternalAccount, toInternalAccount] = [from(), to()].map((id) =>
        accounts().find((account) => account.id === id),
      );
      if (!fromInternalAccount || !toInternalAccount) {
        return;
      }
      impact();
      void hapticsService.selectionEnd();
      trackingService.trackButton('[Send Money] DnD started');
      // Uses the accounts found above and not the signals, which onEnd has cleared by the time
      // this runs.
      setTimeout(
        () =>
          void sendMoney.startSendMoney({
            fromInternalAccount,
            internalOrExternal: InternalOrExternal.INTERNAL,
            toInternalAccount,
          }),
        startDelay,
      );
    },
    // Follows a drop as well as a drag that was broken off, so what a drag switches on is switched
    // off here.
    onEnd: () => {
      cancelAnimationFrame(scrolling);
      from.set(null);
      to.set(null);
      indicator.end();
      void toast?.then((created) => created.dismiss());
    },
  });
  // Detaching ends a drag that is still under way, through onEnd; after that the coin is removed
  // without waiting for its fade.
  inject(DestroyRef).onDestroy(() => {
    detach();
    indicator.destroy();
  });
  return { fromTarget: from.asReadonly(), toTarget: to.asReadonly() };
}
