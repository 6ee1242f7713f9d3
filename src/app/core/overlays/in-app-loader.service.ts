import { inject, Service, Type } from '@angular/core';
import type { PopoverOptions } from '@ionic/angular';
import { declaredInputs, IN_APP_LOADER } from './overlay-components';
import { OverlayControllers } from './overlay-controllers';
import type { DismissEvent } from './overlay-stack';
import { SecondTapService } from './second-tap.service';

interface InAppLoaderRequest {
  /** Shown in place of the in-app loader. */
  popoverComponent?: Type<unknown>;
  /** Inputs of the loader, such as `loadingText`. */
  data?: Record<string, unknown>;
  options?: Partial<PopoverOptions>;
  willDismiss?: (event: DismissEvent) => void;
  didDismiss?: (event: DismissEvent) => void;
  present?: () => void;
}

/** Milliseconds: most answers are there by then. */
const patience = 300;
const fade = 150;

/**
 * Lays a waiting layer over the whole screen until the caller dismisses it. It holds back taps at once, and is seen
 * only when the wait is long: a quick flash of dark would say nothing.
 */
@Service()
export class InAppLoaderService {
  private readonly overlayControllers = inject(OverlayControllers);
  private readonly loadInAppLoader = inject(IN_APP_LOADER);
  private readonly secondTap = inject(SecondTapService);

  async show({
    popoverComponent,
    data,
    options,
    willDismiss,
    didDismiss,
    present,
  }: InAppLoaderRequest = {}): Promise<HTMLIonPopoverElement> {
    this.secondTap.expectChange();
    const component = popoverComponent ?? (await this.loadInAppLoader());
    const popovers = await this.overlayControllers.popovers();
    const popover = await popovers.create({
      backdropDismiss: false,
      cssClass: 'zt-in-app-loader-wrapper',
      mode: 'ios',
      showBackdrop: true,
      htmlAttributes: { role: 'dialog', 'aria-label': 'Loading' },
      ...options,
      animated: false,
      component,
      componentProps: declaredInputs(component, {
        backgroundColor: 'color-aqua',
        fadeIn: false,
        isTransparent: false,
        loading: false,
        loadingText: 'Loading...',
        textColor: '',
        ...data,
      }),
    });
    popover.style.opacity = '0';
    const late = setTimeout(() => {
      popover.animated = options?.animated ?? true;
      popover.style.opacity = '';
      popover.animate([{ opacity: 0 }, {}], fade);
    }, patience);
    void popover.onWillDismiss().then((event) => {
      clearTimeout(late);
      willDismiss?.(event);
    });
    void popover.onDidDismiss().then(didDismiss);
    await popover.present();
    this.secondTap.stands();
    present?.();
    return popover;
  }
}
