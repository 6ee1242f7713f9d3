/*
 * Puts a heading, a line of information and up to two buttons before the user, inside a modal or
 * as a routed page. The owner sets texts and looks through inputs and hears of the two answers
 * through outputs that carry no value. Closing takes another path: it asks the modal service which
 * of the two settings applies and acts on that.
 */
import {
  booleanAttribute,
  Component,
  inject,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../action-page/action-page.component';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';

/** A page that says one thing and offers up to two answers, as a modal or a page of its own. */
@Component({
  selector: 'mb-confirmation',
  imports: [ActionPageComponent, ButtonComponent, IconComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './confirmation.component.html',
  styleUrl: './confirmation.component.scss',
})
export class ConfirmationComponent {
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);

  readonly heading = input<string | null>();
  readonly firstButtonText = input<string | null>();
  /**
   * With booleanAttribute a bare attribute counts as true and the string "false" as false.
   */
  readonly firstButtonIsSecondary = input(true, { transform: booleanAttribute });
  readonly secondButtonText = input<string | null>();
  readonly secondButtonIsSecondary = input(true, { transform: booleanAttribute });
  /** A line above the buttons. */
  readonly buttonInfoText = input<string | null>();
  readonly horizontalAlignButtons = input(false, { transform: booleanAttribute });
  readonly showIcon = input(false, { transform: booleanAttribute });
  readonly iconName = input('info');
  readonly iconClass = input('zt-color-palette-transition-orange');
  readonly showCancelButton = input(true, { transform: booleanAttribute });
  readonly hideBackButton = input(true, { transform: booleanAttribute });
  readonly centerContent = input(true, { transform: booleanAttribute });

  /** What the buttons do, closing included, is the owner's business. */
  readonly firstButtonClick = output<void>();
  readonly secondButtonClick = output<void>();

  /**
   * The setting is looked up at the moment of closing, so the owner need not say how the
   * confirmation was opened. Without the check, one shown as a page would try to dismiss a modal
   * instead of going back.
   */
  protected async onClose(): Promise<void> {
    if (await this.modalService.isModalOpen()) {
      await this.modalService.dismiss();
    } else {
      await this.routingService.navigateBackward();
    }
  }
}
