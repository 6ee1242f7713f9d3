/*
 * Draws the inside of a dialog from the signals that the dialog hands over as one object, and
 * reports back to it through `close`. Because it reads signals, changes to title, sign or buttons
 * show while the dialog is open. The self-closing timer is the exception: it is set up once, after
 * the first render.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  Signal,
  ViewEncapsulation,
} from '@angular/core';
import { DialogButton } from '../../../core/overlays/dialog-data';
import { AnimationComponent } from '../animation/animation.component';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';
import { LottieAnimationFile } from '../assets/lottie-animation-file';

/** What a dialog tells the card that draws it. */
export interface DialogCard {
  readonly title: Signal<string>;
  readonly message: Signal<string>;
  readonly iconName: Signal<string>;
  readonly iconClass: Signal<string>;
  readonly iconWithoutOutline: Signal<boolean>;
  readonly animation: Signal<string>;
  readonly animationLoop: Signal<boolean>;
  /**
   * The card shows the first two and drops the rest.
   */
  readonly buttons: Signal<DialogButton[]>;
  readonly buttonsStacked: Signal<boolean>;
  readonly withButtons: Signal<boolean>;
  readonly dismissSelf: Signal<boolean>;
  /**
   * Milliseconds; counts only while `dismissSelf` is true.
   */
  readonly dismissSelfTime: Signal<number>;
  onAnimationStarted(): void;
  close(): void;
}

/**
 * Stands in where a dialog names no buttons. The generic dialog also borrows its text and role for
 * a first button that lacks them.
 */
export const okButton: DialogButton = { role: 'cancel', text: 'OK' };

/** The inside of every dialog. Pages use `zt-dialog`, which brings the frame and closes it. */
@Component({
  selector: 'zt-dialog-card',
  imports: [AnimationComponent, ButtonComponent, IconComponent],
  templateUrl: './dialog-card.component.html',
  styleUrl: './dialog-card.component.scss',
  // The frame around the card and the buttons in it take their look from here too.
  encapsulation: ViewEncapsulation.None,
})
export class DialogCardComponent {
  readonly dialog = input.required<DialogCard>();

  /**
   * The cast checks nothing at run time; any string passes through.
   */
  protected readonly animation = computed(() => this.dialog().animation() as LottieAnimationFile);
  /**
   * `filter(Boolean)` drops what is unset: with an outline and an empty `iconClass` only
   * "zt-dialog__icon" remains.
   */
  protected readonly iconClasses = computed(() =>
    [
      'zt-dialog__icon',
      this.dialog().iconWithoutOutline() && 'zt-dialog__icon--no-outline',
      this.dialog().iconClass(),
    ]
      .filter(Boolean)
      .join(' '),
  );
  protected readonly shownButtons = computed(() =>
    this.dialog().withButtons() ? this.dialog().buttons().slice(0, 2) : [],
  );

  constructor() {
    const host: HTMLElement = inject(ElementRef).nativeElement;
    let selfClosing: ReturnType<typeof setTimeout> | undefined;
    const stop = () => clearTimeout(selfClosing);

    inject(DestroyRef).onDestroy(stop);
    // The required input can't be read yet in the constructor, and `closest` finds the popover
    // only once the card stands in it.
    afterNextRender(() => {
      const dialog = this.dialog();
      if (dialog.dismissSelf()) {
        selfClosing = setTimeout(() => dialog.close(), dialog.dismissSelfTime());
        // While this dialog fades away the timer would hit whatever lies below.
        host.closest('ion-popover')?.addEventListener('ionPopoverWillDismiss', stop);
      }
    });
  }

  /**
   * Closes on the role "cancel", or when a button has neither role nor handler. One with just a
   * handler, or with another role, leaves the dialog open. Closing is asked for before the handler
   * runs, so what the handler opens comes after that request.
   */
  protected buttonClick({ role, handler }: DialogButton): void {
    if (role === 'cancel' || (!role && !handler)) {
      this.dialog().close();
    }
    handler?.();
  }
}
