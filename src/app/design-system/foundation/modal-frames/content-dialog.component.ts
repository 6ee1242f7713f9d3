/*
 * Frames projected content in a panel with an optional header and footer, and traps keyboard focus
 * in it. On opening, the auto capture moves the focus to the inner wrapper, which needs its
 * tabindex of -1 to take it and stays out of the tab order; on destruction the focus returns to
 * where it was. Header and footer scroll along with the content once the maximum height is
 * reached.
 */
import { A11yModule } from '@angular/cdk/a11y';
import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';

/** A narrow panel that keeps the focus inside. The variables `--zt-content-dialog-…` change its measures. */
@Component({
  selector: 'zt-content-dialog',
  imports: [A11yModule],
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="zt-content-dialog" cdkTrapFocus cdkTrapFocusAutoCapture>
      <div class="zt-content-dialog__focus-wrapper" tabindex="-1" cdkFocusInitial>
        @if (hasHeader()) {
          <div class="zt-content-dialog__header">
            <ng-content select="[zt-content-dialog-header]" />
          </div>
        }
        <div class="zt-content-dialog__content"><ng-content /></div>
        @if (hasFooter()) {
          <div class="zt-content-dialog__footer">
            <ng-content select="[zt-content-dialog-footer]" />
          </div>
        }
      </div>
    </div>
  `,
  styles: `
    .zt-content-dialog {
      width: var(--zt-content-dialog-width);
      max-width: var(--zt-content-dialog-max-width);
      max-height: var(--zt-content-dialog-max-height);
      padding: var(--zt-content-dialog-padding);
      overflow-y: auto;
      border-radius: var(--zt-content-dialog-border-radius);
      background: var(--zt-content-dialog-background);
      color: var(--zt-text-primary);
    }
    .zt-content-dialog__focus-wrapper {
      outline: none;
    }
    .zt-content-dialog__header {
      padding: var(--zt-content-dialog-header-padding);
    }
    .zt-content-dialog__footer {
      padding-top: var(--zt-space-6);
    }
  `,
})
export class ContentDialogComponent {
  /**
   * When off, content marked zt-content-dialog-header is not shown at all; it does not move to the
   * default slot.
   */
  readonly hasHeader = input(true, { transform: booleanAttribute });
  /**
   * Off by default, so an owner that projects a footer must also set this.
   */
  readonly hasFooter = input(false, { transform: booleanAttribute });
}
