import { inject, Service, Type } from '@angular/core';
import type { PopoverOptions } from '@ionic/angular';
import { declaredInputs, IN_APP_LOADER } from './overlay-components';
import { OverlayControllers } from './overlay-controllers';
import type { DismissEvent } from './overlay-stack';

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

/** Lays a waiting layer over the whole screen until the caller dismisses it. */
@Service()
export class InAppLoaderService {
  private readonly overlayControllers = inject(OverlayControllers);
  private readonly loadInAppLoader = inject(IN_APP_LOADER);

  async show({
    popoverComponent,
    data,
    options,
    willDismiss,
    didDismiss,
    present,
  }: InAppLoaderRequest = {}): Promise<HTMLIonPopoverElement> {
    const component = popoverComponent ?? (await this.loadInAppLoader());
    const popovers = await this.overlayControllers.popovers();
    const popover = await popovers.create({
      backdropDismiss: false,
      cssClass: 'zt-in-app-loader-wrapper',
      mode: 'ios',
      showBackdrop: true,
      htmlAttributes: { role: 'dialog', 'aria-label': 'Loading' },
      ...options,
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
    void popover.onWillDismiss().then(willDismiss);
    void popover.onDidDismiss().then(didDismiss);
    await popover.present();
    present?.();
    return popover;
  }
}
