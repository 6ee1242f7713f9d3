/*
 * Puts a yes-or-no question on a page of its own. The parent supplies the heading, both button
 * texts and the explanation, and learns of the answer through `accept` or `decline`. Cancelling is
 * handled here and reaches the parent through neither of them.
 */
import { Component, inject, input, output } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** A question about the transfer that feeds a savings target. What stands between its tags explains it. */
@Component({
  selector: 'mb-transfer-question',
  imports: [ActionPageComponent, ButtonComponent, ImgComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      [heading]="heading()"
      [actionText]="yes()"
      (action)="accept.emit()"
      (cancelEvent)="cancel()"
    >
      <zt-img [image]="image" />
      <p><ng-content /></p>
      <zt-button zt-post-action isSecondary (buttonClick)="decline.emit()">
        {{ no() }}
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-img {
      display: grid;
      justify-items: center;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class TransferQuestionComponent {
  private readonly routingService = inject(RoutingService);

  /**
   * The three texts are required inputs: Angular has no fallback for them, and reading one before
   * it is set throws.
   */
  readonly heading = input.required<string>();
  readonly yes = input.required<string>();
  readonly no = input.required<string>();

  /**
   * Neither output carries a value, and emitting one doesn't leave the page; where to go after an
   * answer is up to the parent.
   */
  readonly accept = output<void>();
  readonly decline = output<void>();

  protected readonly image = AssetImage.autoTransfer;

  /**
   * Leaves the question open: it goes back one page and emits nothing, so a parent must not take
   * silence for a no.
   */
  protected cancel(): void {
    void this.routingService.navigateBackward();
  }
}
