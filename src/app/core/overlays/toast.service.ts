import { inject, Injector, Service } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { take, takeUntil } from 'rxjs';
import { RoutingService } from '../routing/routing.service';

/** The bar that a toast must leave free: one marked `toast-edge="top"` or `"bottom"`, on the uppermost page. */
const edge = (position: string): HTMLElement | undefined =>
  [...document.querySelectorAll<HTMLElement>(`[toast-edge="${position}"]`)].findLast(
    ({ offsetParent }) => offsetParent,
  );

/** Short notices at the top of the screen, which go with the page. */
@Service()
export class ToastService {
  private readonly injector = inject(Injector);
  private readonly routingService = inject(RoutingService);

  /** The caller presents the toast. */
  async create(message: string, options: ToastOptions = {}): Promise<HTMLIonToastElement> {
    const toast = await (
      await this.controller()
    ).create({
      message,
      cssClass: 'zt-toast',
      position: 'top',
      duration: 5000,
      mode: 'ios',
      positionAnchor: edge(options.position ?? 'top'),
      ...options,
    });
    this.routingService
      .routeChanged()
      .pipe(take(1), takeUntil(toast.onDidDismiss()))
      .subscribe(() => void toast.dismiss());
    return toast;
  }

  async dismiss(): Promise<void> {
    const controller = await this.controller();
    if (await controller.getTop()) {
      await controller.dismiss();
    }
  }

  private async controller() {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    return this.injector.get(ToastController);
  }
}
