import { Component, inject, input, output } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';

/** The last question before an agreement changes. Its paragraphs say what will happen. */
@Component({
  selector: 'mb-pay-to-confirmation',
  imports: [ConfirmationComponent],
  template: `
    <mb-confirmation
      showIcon
      horizontalAlignButtons
      firstButtonText="Cancel"
      [heading]="heading()"
      [secondButtonText]="actionText()"
      [secondButtonIsSecondary]="false"
      (firstButtonClick)="back()"
      (secondButtonClick)="confirmed.emit()"
    >
      <div><ng-content /></div>
    </mb-confirmation>
  `,
  styles: `
    :host {
      display: contents;
    }

    div {
      display: grid;
      gap: var(--zt-space-4);
    }
  `,
})
export class PayToConfirmationComponent {
  private readonly routingService = inject(RoutingService);

  readonly heading = input('Just before you do this');
  readonly actionText = input.required<string>();

  readonly confirmed = output<void>();

  protected back(): void {
    void this.routingService.navigateBackward();
  }
}
