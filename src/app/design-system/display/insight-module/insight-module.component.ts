/*
 * Frames projected content with a heading above and a loader laid into the same body. The content
 * sits outside any condition, so turning `loading` on or off does not remove it; the loader is a
 * sibling that receives the flag. A click anywhere in the header runs through `clickHeader`, which
 * lets it out as `seeAll` only when the link is switched on.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import type { LoadingColor } from '../../../core/model/widgets';
import { LinkComponent } from '../../foundation/links/link.component';
import { InModuleLoaderComponent } from '../../foundation/loader/in-module-loader.component';
import { NotificationBadgeComponent } from '../notification-badge/notification-badge.component';

/** A part of a dashboard with a heading of its own. What it holds stays in sight while it loads anew. */
@Component({
  selector: 'zt-insight-module',
  imports: [InModuleLoaderComponent, LinkComponent, NotificationBadgeComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <section class="zt-insight-module" [attr.aria-busy]="loading()">
      @if (heading()) {
        <!-- The link inside does the same for a keyboard. -->
        <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -->
        <div
          class="zt-insight-module__header"
          zt-automation-id="insight-module-header"
          [class.sr-only]="!showHeader()"
          (click)="clickHeader()"
        >
          <h2 zt-automation-id="insight-module-heading">{{ heading() }}</h2>
          @if (showHeader()) {
            @if (notificationLabel()) {
              <zt-notification-badge
                zt-automation-id="insight-module-notification"
                [label]="notificationLabel()"
              />
            }
            @if (showLink()) {
              <zt-link class="zt-insight-module__link" zt-automation-id="insight-module-link">
                {{ linkText() }}
              </zt-link>
            }
          }
        </div>
      }
      <div class="zt-insight-module__body">
        <ng-content />
        <zt-in-module-loader
          isTransparent
          fadeIn
          backgroundColor="background"
          zt-automation-id="zt-insight-module-loader"
          [loading]="loading()"
          [loadingColor]="loadingColor()"
        />
      </div>
    </section>
  `,
  styles: `
    zt-insight-module {
      display: block;
    }

    .zt-insight-module__header {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
      min-height: 44px;
      margin-bottom: var(--zt-space-1);
    }

    .zt-insight-module__link {
      margin-inline-start: auto;
    }

    .zt-insight-module__body {
      position: relative;
    }
  `,
})
export class InsightModuleComponent {
  /** Without it there is no header. */
  readonly heading = input<string>();
  /**
   * Shown in a visible header only, and left out when empty. As a string, `'0'` still counts as a
   * label and is shown.
   */
  readonly notificationLabel = input<string>();
  /** False: the heading is there for screen readers alone. */
  readonly showHeader = input(true, { transform: booleanAttribute });
  /**
   * Governs two things at once: whether the link is drawn in a visible header, and whether a click
   * on the header is reported.
   */
  readonly showLink = input(false, { transform: booleanAttribute });
  /**
   * Changes the wording of the link alone; it has no part in whether the link appears.
   */
  readonly linkText = input('See all');
  /**
   * Also sets `aria-busy` on the section, so assistive technology learns of the reload as well as
   * the eye.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  readonly loadingColor = input<LoadingColor>('default');

  /**
   * Fires once per click. The link has no listener of its own here: its click bubbles up to the
   * header, so adding a second handler on the link would report the same click twice.
   */
  readonly seeAll = output<void>();

  /**
   * The listener is attached whether or not there is a link, so the test has to be made here.
   * Without it a module that leads nowhere would still emit when its heading is tapped.
   */
  protected clickHeader(): void {
    if (this.showLink()) {
      this.seeAll.emit();
    }
  }
}
