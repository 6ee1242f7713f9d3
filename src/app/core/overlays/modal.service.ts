import { inject, Injector, Service, Type } from '@angular/core';
import type { ModalOptions } from '@ionic/angular';
import { Subject } from 'rxjs';
import { BackButtonPriority } from './back-button-priority';
import { declaredInputs, MODAL_DATA } from './overlay-components';
import { OverlayControllers } from './overlay-controllers';
import { OverlayStack } from './overlay-stack';
import { SecondTapService } from './second-tap.service';

/** A page shown as a modal. Screen tracking knows it by `static readonly modalName = PageKey....`. */
export type ModalPage = Type<unknown> & { modalName: string };

export interface ModalRequest<R = unknown> {
  modalComponent: ModalPage;
  /** Fills the inputs that the page declares; the whole record is the page's `MODAL_DATA`. */
  data?: object;
  options?: Partial<Omit<ModalOptions, 'component' | 'componentProps'>>;
  /** The tap that opened the modal: the focus returns to its button or link. */
  event?: Event;
  /** Receive what the modal was dismissed with: nothing when the customer tapped beside it. */
  willDismiss?: (result?: R) => void;
  didDismiss?: (result?: R) => void;
  /** Runs once the modal is shown. */
  present?: () => void;
}

@Service()
export class ModalService {
  private readonly overlayControllers = inject(OverlayControllers);
  private readonly injector = inject(Injector);
  private readonly secondTap = inject(SecondTapService);
  private readonly openModals = new OverlayStack<HTMLIonModalElement>();
  private readonly displayed = new Subject<string>();

  /** The name of a modal page that is about to be shown, and an empty text when one starts to close. */
  readonly modalDisplayed$ = this.displayed.asObservable();

  /** Resolves once the modal has begun to appear. The device's back button closes it with `{ systemBackButton: true }`. */
  async show<R = unknown>({
    modalComponent,
    data = {},
    options = {},
    event,
    willDismiss,
    didDismiss,
    present,
  }: ModalRequest<R>): Promise<HTMLIonModalElement> {
    this.secondTap.expectChange();
    const opener = event?.target instanceof Element ? event.target.closest('a, button') : null;
    const modals = await this.overlayControllers.modals();
    const modal = await modals.create({
      ...options,
      // Ionic lets taps through where there is no backdrop: it is there, but cannot be seen.
      showBackdrop: true,
      component: modalComponent,
      componentProps: declaredInputs(modalComponent, data),
      injector: Injector.create({
        providers: [{ provide: MODAL_DATA, useValue: data }],
        parent: this.injector,
      }),
    });
    if (options.showBackdrop === false) {
      modal.style.setProperty('--backdrop-opacity', '0');
    }
    this.openModals.track(modal, {
      backButtonPriority: BackButtonPriority.Modal,
      backButton: () => void modal.dismiss({ systemBackButton: true }),
      willDismiss: (detail) => {
        this.displayed.next('');
        willDismiss?.(detail.data as R | undefined);
      },
      didDismiss: (detail) => {
        didDismiss?.(detail.data as R | undefined);
        if (opener instanceof HTMLElement) {
          setTimeout(() => opener.focus());
        }
      },
    });
    this.displayed.next(modalComponent.modalName);
    void modal.present().then(present);
    return modal;
  }

  /** Closes the modal on top, action sheets included; its opener receives the result. */
  async dismiss(result: unknown = {}): Promise<boolean> {
    await this.openModals.dismiss(result).catch(() => false);
    return true;
  }

  async isModalOpen(): Promise<boolean> {
    return this.openModals.top !== undefined;
  }

  async setCurrentModalIsAnimated(animated: boolean): Promise<void> {
    if (this.openModals.top) {
      this.openModals.top.animated = animated;
    }
  }
}
