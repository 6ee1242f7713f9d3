import { Directive, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UiActions } from './ui.slice';

/**
 * For pages under the tabs that need the whole screen: `hostDirectives: [HideTabBarDirective]`. The first
 * page of a tab brings the bar back with `ShowTabBarDirective`.
 */
@Directive({ host: { '(ionViewWillEnter)': 'hide()' } })
export class HideTabBarDirective {
  private readonly store = inject(Store);

  protected hide(): void {
    this.store.dispatch(UiActions.hideNavigationBar());
  }
}

@Directive({ host: { '(ionViewWillEnter)': 'show()' } })
export class ShowTabBarDirective {
  private readonly store = inject(Store);

  protected show(): void {
    this.store.dispatch(UiActions.showNavigationBar());
  }
}
