/*
 * Shows one module of the home page and stands in for it with a skeleton or an alert tile. On init
 * the module either shows at once or is loaded first; both ways end in the same method, which
 * creates the widget in a view container. A state signal decides what the template draws beside
 * that container. A retry runs the init step again.
 */
import {
  Component,
  DestroyRef,
  ErrorHandler,
  inject,
  input,
  type OnInit,
  signal,
  type Type,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { authSlice } from '../../../core/store/auth.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import type { HomeModule } from './home-modules';
import { UsualHeightDirective } from './usual-height.directive';

/** Holds a module's place until its widget has loaded, and shows it there. */
@Component({
  selector: 'mb-home-module',
  imports: [AlertTileComponent, SkeletonComponent, UsualHeightDirective],
  template: `
    <ng-container #place />
    @switch (state()) {
      @case ('loading') {
        <div [mbUsualHeight]="module().type">
          <zt-skeleton
            [type]="module().type"
            [displayHeader]="module().type !== 'PrimaryAccount'"
            [headerLength]="module().label?.length"
          />
        </div>
      }
      @case ('failed') {
        <div class="zt-envelope--featured">
          <zt-alert-tile
            retryable
            retryLink
            description="Sorry, we're unable to show this right now."
            (retry)="ngOnInit()"
          />
        </div>
      }
    }
  `,
})
export class HomeModuleComponent implements OnInit {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly destroyRef = inject(DestroyRef);
  private readonly authenticated = inject(Store).selectSignal(authSlice.selectAuthenticated);
  /**
   * Stands outside the switch, so it exists in each state. A widget that comes with the page needs
   * it as early as ngOnInit.
   */
  private readonly place = viewChild.required('place', { read: ViewContainerRef });

  readonly module = input.required<HomeModule>();

  protected readonly state = signal<'loading' | 'failed' | 'loaded'>('loading');

  ngOnInit(): void {
    const { widget } = this.module();
    if ('component' in widget) {
      this.show(widget.component);
    } else {
      void this.load(widget.load);
    }
  }

  protected async load(load: () => Promise<Type<unknown>>): Promise<void> {
    // Matters on a retry: the skeleton takes the alert's place again.
    this.state.set('loading');
    try {
      const widget = await load();
      // The page is still there for a moment after a logout, when the bank would refuse what the widget asks.
      if (!this.destroyRef.destroyed && this.authenticated()) {
        this.show(widget);
      }
    } catch {
      // Reached when the import fails; show catches the widget's own errors and reports them
      // itself.
      this.state.set('failed');
    }
  }

  /** One that throws while it is made or drawn costs its own place only. */
  private show(widget: Type<unknown>): void {
    const fail = (error: unknown) => {
      this.errorHandler.handleError(error);
      // Removes the broken widget, so that the alert stands alone and a retry starts with an empty
      // container.
      this.place().clear();
      this.state.set('failed');
    };
    try {
      this.place().createComponent(widget, { onError: fail });
      // Drawing comes later, so onError can still turn this into 'failed'.
      this.state.set('loaded');
    } catch (error) {
      fail(error);
    }
  }
}
