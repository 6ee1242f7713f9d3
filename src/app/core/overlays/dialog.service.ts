import { inject, Service } from '@angular/core';
import type { PopoverOptions } from '@ionic/angular';
import {
  DefaultErrorMessage,
  OfflineDialog,
  RetryLaterErrorMessage,
} from '../errors/default-texts';
import { BackButtonPriority } from './back-button-priority';
import type { DialogButton, DialogData } from './dialog-data';
import { declaredInputs, GENERIC_DIALOG } from './overlay-components';
import { OverlayControllers } from './overlay-controllers';
import { DismissEvent, OverlayStack } from './overlay-stack';
import { SecondTapService } from './second-tap.service';

export interface DialogOptions {
  /** Runs when the dialog starts to close; `data` is what it was dismissed with. */
  willDismiss?: (event: DismissEvent) => void;
  /** Runs when the dialog has closed, however that happened. */
  didDismiss?: (event: DismissEvent) => void;
}

export type DialogPopoverOptions = Partial<PopoverOptions>;

/** Some begin with what was tried. */
const isUnexplained = ({ message }: DialogData) =>
  [DefaultErrorMessage, RetryLaterErrorMessage].some((text) => message?.endsWith(text));

/** What the customer has pressed who closes a dialog by Escape, the back button or a tap beside it. */
const cancelButton = (dialog: Element) =>
  dialog.querySelector<HTMLButtonElement>('[zt-dialog-cancel] button');

interface QueuedDialog {
  data: DialogData;
  options: DialogOptions;
  popoverOptions: DialogPopoverOptions;
}

/** Shows dialogs one at a time, in the order in which they were asked for. */
@Service()
export class DialogService {
  private readonly overlayControllers = inject(OverlayControllers);
  private readonly loadGenericDialog = inject(GENERIC_DIALOG);
  private readonly secondTap = inject(SecondTapService);
  private readonly openDialogs = new OverlayStack<HTMLIonPopoverElement>();
  private queue: QueuedDialog[] = [];

  /**
   * While the device is offline, a dialog that knows no reason for a failure gives this one.
   * Resolves when the dialog is on the screen or waits for its turn, not when it closes.
   */
  async show(
    data: DialogData,
    options: DialogOptions = {},
    popoverOptions: DialogPopoverOptions = {},
  ): Promise<void> {
    const reason = !navigator.onLine && isUnexplained(data) ? OfflineDialog : {};
    this.queue.push({ data: { ...data, ...reason }, options, popoverOptions });
    if (this.queue.length === 1) {
      await this.showFirstDialogInStack();
    }
  }

  async showFirstDialogInStack(): Promise<void> {
    const [entry] = this.queue;
    if (!entry) {
      return;
    }
    const { data, options, popoverOptions } = entry;
    const showNext = () => {
      // Not after `cleanDialogList`: what has come since then does not wait for this dialog.
      if (this.queue.includes(entry)) {
        this.queue = this.queue.filter((other) => other !== entry);
        void this.showFirstDialogInStack();
      }
    };
    try {
      const dialog = await this.create(
        data,
        {
          willDismiss: options.willDismiss,
          didDismiss: (event) => {
            showNext();
            options.didDismiss?.(event);
          },
        },
        // Who asks for buttons wants one pressed: a tap beside the dialog then does nothing.
        data.withButtons === true ? popoverOptions : { backdropDismiss: true, ...popoverOptions },
      );
      if (this.queue.includes(entry)) {
        await dialog.present();
      } else {
        dialog.remove(); // the session has ended meanwhile
      }
    } catch (error) {
      showNext(); // or no dialog would ever be shown again
      throw error;
    }
  }

  /** A dialog outside the queue, not yet shown: the caller presents it. */
  async create(
    data: DialogData = {},
    options: DialogOptions = {},
    popoverOptions: DialogPopoverOptions = {},
  ): Promise<HTMLIonPopoverElement> {
    this.secondTap.expectChange();
    const component = data.dialogComponent ?? (await this.loadGenericDialog());
    const popovers = await this.overlayControllers.popovers();
    const dialog = await popovers.create({
      backdropDismiss: false,
      cssClass: 'zt-dialog-wrapper',
      mode: 'ios',
      showBackdrop: false,
      // The card inside is the dialog.
      htmlAttributes: { 'aria-modal': undefined },
      ...popoverOptions,
      component,
      componentProps: {
        ...declaredInputs(component, { ...data, iconWithoutOutline: true }),
        ...popoverOptions.componentProps,
      },
    });
    this.openDialogs.track(dialog, {
      backButtonPriority: BackButtonPriority.Dialog,
      backButton: () => {
        if (popoverOptions.backdropDismiss !== false && !cancelButton(dialog)?.disabled) {
          void dialog.dismiss(undefined, 'backdrop');
        }
      },
      willDismiss: (event) => {
        options.willDismiss?.(event);
        if (event.role === 'backdrop') {
          cancelButton(dialog)?.click();
        }
      },
      didDismiss: (event) => options.didDismiss?.(event),
    });
    return dialog;
  }

  /**
   * Closes a dialog, by default the newest; the next one in the queue follows. `{ animated: false }`
   * closes it at once.
   */
  async dismiss(data?: unknown, dialog = this.openDialogs.top): Promise<void> {
    if (dialog && (data as { animated?: boolean } | undefined)?.animated === false) {
      dialog.animated = false;
    }
    try {
      await this.openDialogs.dismiss(data, dialog);
    } catch (error) {
      console.error('Error dismissing popover:', error);
    }
  }

  /** Asks a question outside the queue: the text of the button pressed, or null if it was closed otherwise. */
  async query(data: Omit<DialogData, 'buttons'> & { buttons?: (DialogButton | null)[] }) {
    let answer: string | null = null;
    const buttons = data.buttons
      ?.filter((button) => button !== null)
      .map((button) => ({
        ...button,
        isCancel: false, // closed in another way it has no answer
        handler: () => {
          answer = button.text;
          void dialog.dismiss();
        },
      }));
    const dialog = await this.create({ ...data, buttons });
    await dialog.present();
    await dialog.onDidDismiss();
    return answer as string | null;
  }

  /** Forgets the dialogs that wait for their turn; those on the screen stay. */
  cleanDialogList(): void {
    this.queue = [];
  }
}
