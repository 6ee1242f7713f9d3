import { DestroyRef, Directive, inject, input, OnInit } from '@angular/core';
import { take } from 'rxjs';
import { RoutingService } from '../routing/routing.service';
import { InAppLoaderService } from './in-app-loader.service';

/** Covers the screen with the in-app loader for as long as the element exists or its page is shown. */
@Directive({ selector: '[zt-in-app-loader]' })
export class InAppLoaderDirective implements OnInit {
  private readonly inAppLoaderService = inject(InAppLoaderService);
  private readonly routingService = inject(RoutingService);
  private readonly destroyRef = inject(DestroyRef);

  readonly loadingText = input('Loading...');
  readonly backgroundColor = input('color-aqua');
  readonly textColor = input('color-neutral-10');
  readonly loading = input(false);
  readonly isTransparent = input(false);
  readonly fadeIn = input(false);
  readonly animate = input(true);

  ngOnInit(): void {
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
    let closed = false;
    const close = () => {
      if (!closed) {
        closed = true;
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
