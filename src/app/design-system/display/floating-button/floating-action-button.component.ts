/*
 * Draws a round icon button over the page and reports clicks on it. No coordinates are worked out
 * here: the position is passed on as data attributes and the state of the tab bar as a class name,
 * for the stylesheet to use. What the button does and when it shows is decided by its parent.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { IconComponent } from '../../foundation/icon/icon.component';

export interface FloatingActionButtonConfig {
  /**
   * The button contains just an icon, so this is the name that assistive technology reads out.
   */
  ariaLabel: string;
  icon: string;
}

export interface FloatingActionButtonPosition {
  horizontal: 'start' | 'center' | 'end';
  vertical: 'top' | 'center' | 'bottom';
}

/** A round button over the page, which keeps clear of the tab bar. */
@Component({
  selector: 'zt-floating-action-button',
  encapsulation: ViewEncapsulation.None,
  imports: [IconComponent],
  template: `
    @if (shouldShow()) {
      <div
        [class]="classes()"
        [attr.data-horizontal]="position().horizontal"
        [attr.data-vertical]="position().vertical"
      >
        <button
          type="button"
          class="zt-floating-action-button__button"
          [attr.aria-label]="config().ariaLabel"
          (click)="buttonClick.emit()"
        >
          <zt-icon [iconName]="config().icon" />
        </button>
      </div>
    }
  `,
  styleUrl: './floating-action-button.component.scss',
})
export class FloatingActionButtonComponent {
  readonly config = input<FloatingActionButtonConfig>({ ariaLabel: 'Open chat', icon: 'chat' });
  readonly position = input<FloatingActionButtonPosition>({
    horizontal: 'end',
    vertical: 'bottom',
  });
  /**
   * Picks one of two class names. The attribute written without a value counts as true.
   */
  readonly isNavbarHidden = input(false, { transform: booleanAttribute });
  /**
   * When false, the element is taken out of the page rather than hidden by a style. There is no
   * transform, so it needs a real boolean.
   */
  readonly shouldShow = input(true);
  readonly additionalCssClasses = input<readonly string[]>([]);

  readonly buttonClick = output<void>();

  /**
   * With the tab bar hidden and ["extra"] as additional classes, this gives
   * "zt-floating-action-button zt-floating-action-button--navbar-hidden extra".
   */
  protected readonly classes = computed(() =>
    [
      'zt-floating-action-button',
      `zt-floating-action-button--navbar-${this.isNavbarHidden() ? 'hidden' : 'visible'}`,
      ...this.additionalCssClasses(),
    ].join(' '),
  );
}
