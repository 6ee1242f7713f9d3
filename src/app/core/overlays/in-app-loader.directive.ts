/*
 * Ties one loader to the life of its host element. On init it asks the service for the loader and
 * takes over the back button; the first route change or the element's destruction, whichever comes
 * first, gives up both through one shared function.
 */
import { DestroyRef, Directive, inject, input, OnInit } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { take } from 'rxjs';
import { RoutingService } from '../routing/routing.service';
import { BackButtonPriority } from './back-button-priority';
import { InAppLoaderService } from './in-app-loader.service';

/**
 * Covers the screen with the in-app loader for as long as the element exists or its page is shown. The back button
 * waits, too: whoever left would not hear what came of it.
 */
@Directive({ selector: '[zt-in-app-loader]' })
export class InAppLoaderDirective implements OnInit {
  private readonly inAppLoaderService = inject(InAppLoaderService);
  private readonly routingService = inject(RoutingService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly platform = inject(Platform);

  readonly loadingText = input('Loading...');
  readonly backgroundColor = input('color-aqua');
  readonly textColor = input('color-neutral-10');
  readonly loading = input(false);
  readonly isTransparent = input(false);
  readonly fadeIn = input(false);
  readonly animate = input(true);

  ngOnInit(): void {
    // The inputs are read once, so a later change of a binding does not reach the loader.
    const loader = this.inAppLoaderService.show({
      data: {
        backgroundColor: this.backgroundColor(),
        fadeIn: this.fadeIn(),
        isTransparent: this.isTransparent(),
        loading: this.loading(),
        loadingText: this.loadingText(),
        textColor: this.textColor(),
      },
      options: { animated: this.animate() },
    });
    // A handler that does nothing swallows the press, as Ionic runs the one with the highest
    // priority.
    const block = this.platform.backButton.subscribeWithPriority(
      BackButtonPriority.Held,
      () => undefined,
    );
    // A route change is often followed by the destruction of the page: the flag keeps the second
    // call from dismissing again.
    let closed = false;
    const close = () => {
      if (!closed) {
        closed = true;
        block.unsubscribe();
        // The page may go before the loader has opened; awaiting it makes the dismissal follow the
        // presentation.
        setTimeout(async () => (await loader).dismiss());
      }
    };
    const routeChange = this.routingService.routeChanged().pipe(take(1)).subscribe(close);
    this.destroyRef.onDestroy(() => {
      routeChange.unsubscribe();
      close();
    });
  }
}
