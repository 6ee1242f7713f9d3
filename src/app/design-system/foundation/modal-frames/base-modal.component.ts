/*
 * Frames projected content as a dialog panel with an optional cross, header and footer. The focus
 * trap takes the focus when the panel appears and puts it on the inner wrapper, not on the cross,
 * then gives it back when the panel is destroyed. The cross only emits `dismiss`; the parent has
 * to remove the panel.
 */
import { A11yModule } from '@angular/cdk/a11y';
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';

/**
 * Constant and type share one name: code can write `ModalSize.small`, and a template can pass
 * plain 'small'. The value ends up in the class, as in `zt-base-modal--small`.
 */
export const ModalSize = { large: 'large', small: 'small' } as const;
export type ModalSize = (typeof ModalSize)[keyof typeof ModalSize];

/** A panel that keeps the focus inside. Whoever shows it closes it, too. */
@Component({
  selector: 'zt-base-modal',
  imports: [A11yModule, ButtonComponent, IconComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <div
      class="zt-base-modal zt-base-modal--{{ modalSize() }}"
      [class.zt-base-modal--with-cross]="hasCross()"
      cdkTrapFocus
      cdkTrapFocusAutoCapture
    >
      <div class="zt-base-modal__focus-wrapper" tabindex="-1" cdkFocusInitial>
        @if (hasCross()) {
          <div class="zt-base-modal__cross">
            <zt-button isSmall isCircle isTransparent [isBlock]="false" (buttonClick)="onDismiss()">
              <zt-icon iconName="x" [iconLabel]="crossLabel()" />
            </zt-button>
          </div>
        }
        <div class="zt-base-modal__content-wrapper">
          @if (hasHeader()) {
            <div class="zt-base-modal__header">
              <ng-content select="[zt-base-modal-header]" />
            </div>
          }
          <div class="zt-base-modal__content"><ng-content /></div>
          @if (hasFooter()) {
            <div class="zt-base-modal__footer">
              <ng-content select="[zt-base-modal-footer]" />
            </div>
          }
        </div>
      </div>
    </div>
  `,
  styleUrl: './base-modal.component.scss',
})
export class BaseModalComponent {
  /**
   * The cross has no visible text, so this label is what names it to a screen reader.
   */
  readonly crossLabel = input('Close');
  readonly hasCross = input(false, { transform: booleanAttribute });
  readonly hasHeader = input(true, { transform: booleanAttribute });
  /**
   * Off by default, while the header is on. Content marked `zt-base-modal-footer` stays hidden
   * until this is set; it does not move into the body.
   */
  readonly hasFooter = input(false, { transform: booleanAttribute });
  readonly modalSize = input<ModalSize>('large');

  readonly dismiss = output<void>();

  /**
   * Changes nothing in the panel itself, so without a listener on `dismiss` the cross has no
   * effect.
   */
  onDismiss(): void {
    this.dismiss.emit();
  }
}
