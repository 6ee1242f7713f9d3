/*
 * Wraps a native button and turns a set of flags into its classes, type and ARIA attributes. The
 * flags are independent inputs, and the primary look is what remains when none of the flags for
 * another look is set. `disabled` and `loading` both switch the native button off, so neither a
 * press nor a submit gets through, and both silence the ripple. They differ in what is announced:
 * `loading` sets `aria-busy`, `disabled` sets `aria-disabled`.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { LoadingSpinnerComponent } from '../animation/loading-spinner.component';
import { HoverRippleDirective } from '../ripples/hover-ripple.directive';

/**
 * The app's button; its label is what stands inside. One primary button a screen, the others secondary
 * or tertiary. On a lit surface put the class `on-lit` on an element around it.
 */
@Component({
  selector: 'zt-button',
  imports: [HoverRippleDirective, LoadingSpinnerComponent],
  encapsulation: ViewEncapsulation.None,
  host: {
    '[class.zt-button--block]': 'isBlock()',
    '[class.zt-button--inline-block]': '!isBlock()',
    '[class.zt-button]': 'true',
  },
  template: `
    <button
      class="zt-button__button"
      hoverRipple
      [class]="buttonClass()"
      [class.zt-button__button--primary]="isPrimary()"
      [class.zt-button__button--secondary]="isSecondary()"
      [class.zt-button__button--tertiary]="isTertiary() || isLink()"
      [class.zt-button__button--transparent]="isTransparent()"
      [class.zt-button__button--circle]="isCircle()"
      [class.zt-button__button--small]="isSmall()"
      [class.zt-button__button--icon-left]="iconLeft()"
      [class.zt-button__button--icon-right]="iconRight()"
      [class.zt-button__button--large-icon]="largeIcon()"
      [class.zt-button__button--no-padding]="noPadding()"
      [class.zt-button__button--extra-padding]="extraPadding()"
      [class.zt-button__button--minimum-width]="hasMinWidth()"
      [type]="isSubmit() ? 'submit' : 'button'"
      [disabled]="disabled() || loading()"
      [attr.aria-busy]="loading() || null"
      [attr.aria-disabled]="disabled() || null"
      [attr.aria-label]="ariaLabel() || null"
      [attr.zt-tap-state]="isTransparent() ? '' : null"
      [useHoverRipple]="showRipple() && !isTransparent() && !disabled() && !loading()"
      (click)="buttonClick.emit($event)"
    >
      @if (loading()) {
        <zt-loading-spinner class="zt-button__spinner" [loadingColor]="loadingColor" />
      }
      <span class="zt-button__label" [class.sr-only]="loading()"><ng-content /></span>
    </button>
  `,
  styleUrl: './button.component.scss',
})
export class ButtonComponent {
  /**
   * The bare attribute is enough: `booleanAttribute` reads an empty string as true and the text
   * "false" as false. Nothing stops two looks from being set together; the button then carries the
   * classes of both.
   */
  readonly isSecondary = input(false, { transform: booleanAttribute });
  readonly isTertiary = input(false, { transform: booleanAttribute });
  /**
   * Has no class of its own: it takes the tertiary one and, like `isTertiary`, rules out the
   * primary look.
   */
  readonly isLink = input(false, { transform: booleanAttribute });
  /** Without ground or edge, in the colour around it; dims while it is pressed. */
  readonly isTransparent = input(false, { transform: booleanAttribute });
  readonly isCircle = input(false, { transform: booleanAttribute });
  readonly isSmall = input(false, { transform: booleanAttribute });
  readonly iconLeft = input(false, { transform: booleanAttribute });
  readonly iconRight = input(false, { transform: booleanAttribute });
  readonly largeIcon = input(false, { transform: booleanAttribute });
  readonly noPadding = input(false, { transform: booleanAttribute });
  readonly extraPadding = input(false, { transform: booleanAttribute });
  readonly hasMinWidth = input(false, { transform: booleanAttribute });
  /**
   * True unless told otherwise, so a button within a line needs `[isBlock]="false"`.
   */
  readonly isBlock = input(true, { transform: booleanAttribute });
  /**
   * Without it the native type is "button", which keeps a press inside a form from submitting it.
   */
  readonly isSubmit = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  /** At work: the spinner takes the label's place and nothing can be pressed. */
  readonly loading = input(false, { transform: booleanAttribute });
  /**
   * Only a wish: a transparent, disabled or loading button shows no ripple even when this is true.
   */
  readonly showRipple = input(true, { transform: booleanAttribute });
  /**
   * For a button that holds just an icon. Empty or null leaves the attribute out, and the content
   * names the button.
   */
  readonly ariaLabel = input<string | null>();
  /** More classes for the native button. */
  readonly buttonClass = input<string | string[] | Record<string, boolean> | null>('');

  /**
   * Passes on the native click, so the keyboard sets it off too, and a disabled or loading button
   * stays silent.
   */
  readonly buttonClick = output<MouseEvent>();

  protected readonly loadingColor = 'default';
  /**
   * Shape and size play no part: `isCircle` with `isSmall` is still primary, while `isLink` alone
   * is not.
   */
  protected readonly isPrimary = computed(
    () => !this.isSecondary() && !this.isTertiary() && !this.isTransparent() && !this.isLink(),
  );
}
