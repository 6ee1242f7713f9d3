import { Component, ElementRef, inject, input, type OnInit, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent } from 'rxjs';
import type { DashboardModules } from '../../../core/model/widgets';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { InsightModuleComponent } from '../../../design-system/display/insight-module/insight-module.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { UsualHeightDirective } from './usual-height.directive';

/**
 * What a module of the home page shows besides its content: a skeleton at the first load, a loader over
 * what is there at the later ones, and a way to try again when one has failed. When the customer comes back to the page,
 * it tries by itself.
 */
@Component({
  selector: 'mb-home-module-frame',
  imports: [
    AlertTileComponent,
    InsightModuleComponent,
    InsightModuleHeaderComponent,
    SkeletonComponent,
    UsualHeightDirective,
  ],
  template: `
    <zt-insight-module
      [loading]="loading() && hasContent()"
      [mbUsualHeight]="type()"
      [isThere]="hasContent() || !!error()"
    >
      @if (error()) {
        @if (heading()) {
          <zt-insight-module-header [heading]="heading()" [showAction]="false" />
        }
        <div class="zt-envelope--featured">
          <zt-alert-tile retryable retryLink [description]="errorText()" (retry)="retry.emit()" />
        </div>
      } @else if (hasContent()) {
        <ng-content />
      } @else {
        <zt-skeleton
          [type]="type()"
          [displayHeader]="!!heading()"
          [headerLength]="heading().length"
        />
      }
    </zt-insight-module>
  `,
})
export class HomeModuleFrameComponent implements OnInit {
  /** The shape of the skeleton. */
  readonly type = input.required<DashboardModules>();
  readonly heading = input('');
  readonly errorText = input.required<string>();
  readonly hasContent = input.required<boolean>();
  readonly loading = input.required<boolean>();
  /** Of the last load. */
  readonly error = input<string | null>();

  readonly retry = output<void>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Ionic's event doesn't bubble, but it can be caught on its way down.
    fromEvent(document, 'ionViewWillEnter', { capture: true })
      .pipe(
        filter(({ target }) => target === host.closest('page-insights-dashboard')),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.retryFailed());
  }

  /** The page is made anew when its tab is chosen. */
  ngOnInit(): void {
    this.retryFailed();
  }

  private retryFailed(): void {
    if (this.error()) {
      this.retry.emit();
    }
  }
}
