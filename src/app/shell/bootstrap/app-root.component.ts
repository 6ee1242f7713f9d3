/*
 * Forms the frame around all pages and sets off the start of the app. The constructor puts the
 * app-wide helpers in place while nothing is drawn yet, then starts the asynchronous part without
 * waiting for it. That part asks for the stored data, hands the theme over, and passes on a
 * promise for the first page, on which the later device steps wait. The outlet in the template
 * fulfils that promise through a subject.
 */
import { Component, DOCUMENT, inject, Injector, runInInjectionContext } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Store } from '@ngrx/store';
import { delay, filter, firstValueFrom, Subject, take } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { environment } from '../../core/config/environment';
import { environmentHelpers } from '../../core/config/environment-helpers';
import { DropLeftPagesDirective } from '../../core/routing/drop-left-pages.directive';
import { SecondTapService } from '../../core/overlays/second-tap.service';
import { showLoadingPagesLate } from '../../core/routing/loading-pages';
import { moveFocusWithPages } from '../../core/routing/page-focus';
import { hideLeftPages } from '../../core/routing/page-transitions';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { NetworkService } from '../../device/network.service';
import { ScreenReaderHeaderDirective } from '../../design-system/display/screen-reader/screen-reader-header.directive';
import {
  AppThemeService,
  getDefaultThemePreference,
} from '../../design-system/foundation/theme/app-theme.service';
import { removeStartScreen } from '../landing/start-screen';
import { startDeviceServices } from './device-start-up';
import { PageBoundaryDirective } from './page-boundary.directive';

const selectTheme = clientStorageSelectors.selectGetUnsecureClientStorageByKey('currentTheme');

@Component({
  selector: 'app-root',
  imports: [
    DropLeftPagesDirective,
    IonApp,
    IonRouterOutlet,
    PageBoundaryDirective,
    ScreenReaderHeaderDirective,
  ],
  template: `
    <ion-app [class.offline]="!online()">
      <div zt-screen-reader-header></div>
      <p role="status" [attr.toast-edge]="online() ? null : 'top'">
        @if (!online()) {
          You're offline. Check your connection.
        }
      </p>
      <ion-router-outlet (activate)="pageShown.next()" />
    </ion-app>
  `,
  styles: `
    // Without a message it has no height; a hidden one would not be read out when it appears.
    p {
      background: var(--zt-foreground-sunken);
      color: var(--zt-text-primary);
      font: 600 0.875rem/40px var(--zt-font-family);
      text-align: center;
    }

    .offline {
      p {
        padding: var(--ion-safe-area-top) var(--zt-gutter) 0;
      }

      ion-router-outlet {
        --ion-safe-area-top: 0px;
        position: relative;
        flex: 1;
      }
    }
  `,
})
export class AppRootComponent {
  private readonly store = inject(Store);
  private readonly injector = inject(Injector);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly appThemeService = inject(AppThemeService);

  /**
   * Drives the message and the layout together. While offline, the message takes the safe area at
   * the top and the outlet's own is set to 0px, so the space is not left twice.
   */
  protected readonly online = inject(NetworkService).online;
  /**
   * Emits each time the outlet activates a page, not only at the first; initializeApp takes just
   * one value from it.
   */
  protected readonly pageShown = new Subject<void>();

  constructor() {
    hideLeftPages();
    showLoadingPagesLate();
    moveFocusWithPages();
    inject(SecondTapService); // it counts the taps from the first one on
    // Navigations to '/' are passed over, so the start screen stays until the first one that ends
    // at another address. After that the subscription is over.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd && event.url !== '/'),
        take(1),
      )
      .subscribe(removeStartScreen);
    if (!environmentHelpers.isProductionEnvironment(environment.environment)) {
      // Marks pictures without a description and links that lead nowhere.
      inject(DOCUMENT).body.setAttribute('show-forbidden', 'true');
    }
    // A constructor cannot wait for a promise. Up to its first await the method still runs within
    // this call, and so before the template exists.
    void this.initializeApp();
  }

  /** docs/start-up.md tells the order, and what else happens when. */
  private async initializeApp(): Promise<void> {
    this.store.dispatch(ClientStorageActions.getClientStorage());
    // The saved theme is handed over as a stream, because the storage asked for above may answer
    // later than this call.
    this.appThemeService.initialize({
      defaultThemePreference: getDefaultThemePreference(this.appMetadataService.hasDarkMode()),
      savedThemePreference$: this.store.select(selectTheme),
    });

    // This has to subscribe before the outlet shows anything: a Subject does not repeat past
    // values, so a late subscriber would wait for the second page. The delay leaves the first page
    // 100 ms before the promise resolves.
    const firstPage = firstValueFrom(this.pageShown.pipe(delay(100)));
    // startDeviceServices calls inject() itself and so needs an injection context. Passing the
    // injector keeps that true even if an await comes to stand before this line.
    await runInInjectionContext(this.injector, () => startDeviceServices(firstPage));
  }
}
