/*
 * Stacks an icon, a title, a description and a retry control in a centred column. The icon is
 * always drawn, while the other parts appear only when their input is set. Link and button are two
 * looks of the same control: both emit `retry`, so the owner needs one handler whichever is shown.
 * The tile loads nothing itself and stays until the owner replaces it.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';

/** Stands in the place of what could not be loaded, with a way to try again. */
@Component({
  selector: 'zt-alert-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [ButtonComponent, IconComponent, LinkComponent],
  template: `
    <div class="zt-alert-tile" [class.zt-alert-tile--full-width]="isFullWidth()">
      <zt-icon
        isLarge
        [additionalClasses]="'zt-alert-tile__icon ' + iconClass()"
        [iconName]="iconName()"
        [isOutlined]="isIconOutlined()"
      />
      @if (title()) {
        <h2 [attr.aria-level]="isFullWidth() ? 1 : null">{{ title() }}</h2>
      }
      @if (description()) {
        <p class="zt-alert-tile__description" [innerHTML]="description()"></p>
      }
      @if (retryable()) {
        @if (retryLink()) {
          <zt-link
            iconName="retry"
            zt-automation-id="zt-alert-tile-retry-link"
            (linkClick)="retry.emit($event)"
          >
            {{ retryButtonText() }}
          </zt-link>
        } @else {
          <zt-button
            class="zt-alert-tile__button"
            isSecondary
            zt-automation-id="zt-alert-tile-retry-button"
            (buttonClick)="retry.emit($event)"
          >
            {{ retryButtonText() }}
          </zt-button>
        }
      }
    </div>
  `,
  styles: `
    zt-alert-tile {
      display: block;
    }
    .zt-alert-tile {
      display: flex;
      flex-direction: column;
      gap: var(--zt-space-2);
      align-items: center;
      max-width: 220px;
      margin: 0 auto;
      padding: var(--zt-space-4) 0;
      text-align: center;
      overflow-wrap: anywhere;
    }
    .zt-alert-tile--full-width {
      max-width: none;
    }
    .zt-alert-tile__icon.zt-icon--large {
      font-size: 2.5rem;
    }
    .zt-alert-tile__description {
      color: var(--zt-text-secondary);
    }
    .zt-alert-tile__button {
      width: 180px;
      max-width: 100%;
      margin-top: var(--zt-space-2);
    }
  `,
})
export class AlertTileComponent {
  /**
   * Drawn as an `h2`. With `isFullWidth` it gets `aria-level` 1; otherwise the null removes the
   * attribute and the element's own level 2 counts.
   */
  readonly title = input<string>();
  /** Mark-up. */
  readonly description = input<string>();
  /**
   * Off by default: `retryLink` and `retryButtonText` have no effect until this is set.
   */
  readonly retryable = input(false, { transform: booleanAttribute });
  /**
   * The text of the control in both its forms, link and button.
   */
  readonly retryButtonText = input('Try again');
  /** A link in place of the button. */
  readonly retryLink = input(false, { transform: booleanAttribute });
  /** It is all that the page says: its title is the page's. */
  readonly isFullWidth = input(false, { transform: booleanAttribute });
  readonly iconName = input('alert');
  /**
   * Appended to the tile's own icon class after a space, so it may hold several classes. Another
   * value replaces the orange but keeps the size of 2.5rem, which hangs on the tile's class.
   */
  readonly iconClass = input('zt-color-palette-color-orange');
  readonly isIconOutlined = input(false, { transform: booleanAttribute });

  /**
   * Carries the event of whichever control was pressed. Nothing here blocks a second press while
   * the owner is loading again.
   */
  readonly retry = output<MouseEvent>();
}
