/*
 * Lays out the confirmation step that the biller page and the account details page share: badge,
 * name, projected content and the extras that depend on the payment. The parent hands in the texts
 * and decides, when `next` fires, where to go. Whether the save button, the instant payment logo,
 * the scam warning and the contact toggle appear is read from PaymentFlowService, so the template
 * follows the payment as it changes. Renaming and saving are handled here, by navigation and by a
 * store action, without telling the parent.
 */
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ProfileInitialsComponent } from '../../../design-system/display/profile-initials/profile-initials.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { AddressBookService } from '../address-book/address-book.service';
import { OskoPaymentLogoComponent } from './osko-payment-logo.component';
import { PaymentEditInlineLinkComponent } from './payment-edit-inline-link.component';
import { PaymentFlowService } from './payment-flow.service';

/** The page that shows who will be paid. What they are paid by stands in its content. */
@Component({
  selector: 'mb-confirm-payee',
  imports: [
    ActionPageComponent,
    ButtonComponent,
    IconComponent,
    InfoBoxComponent,
    LinkExternalComponent,
    OskoPaymentLogoComponent,
    PaymentEditInlineLinkComponent,
    ProfileInitialsComponent,
    ToggleTileComponent,
  ],
  template: `
    <zt-action-page theme="v2" [heading]="title()" (action)="next.emit()">
      @if (flow.payment().addingNewPayee) {
        <zt-button
          zt-action-page-header
          isTransparent
          ariaLabel="Save contact"
          buttonClass="zt-header__button"
          [isBlock]="false"
          (buttonClick)="addressBookService.saveContactWithoutPay()"
        >
          <zt-icon iconName="save-contact" />
        </zt-button>
      }
      <div class="payee">
        <zt-profile-initials large [label]="initials()" />
        <zt-payment-edit-inline-link
          [billerName]="name()"
          [enableEditing]="editable()"
          (linkClick)="rename()"
        />
        <ng-content />
        @if (flow.isOsko()) {
          <zt-osko-payment-logo />
        }
      </div>
      @if (flow.payment().addingNewPayee && !isBiller()) {
        <zt-info-box
          title="Pause to be sure"
          message="With an increase in scams recently, take a breather to ensure any new payee is legit before transferring any money."
        >
          <zt-link-external [linkHref]="securityPage">
            More info on spotting a scam
          </zt-link-external>
        </zt-info-box>
      }
      @if (flow.canSavePayee()) {
        <zt-toggle-tile
          title="Save to contacts"
          [checked]="flow.payment().saveSelectedPayeeAsContact"
          (toggleEvent)="save($event)"
        />
      }
    </zt-action-page>
  `,
  styles: `
    :host {
      display: contents;
    }
    .payee {
      display: grid;
      gap: var(--zt-space-2);
      justify-items: center;
      margin-bottom: var(--zt-space-6);
      text-align: center;
      overflow-wrap: anywhere;
    }
    zt-toggle-tile {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class ConfirmPayeeComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  /**
   * Protected rather than private because the template calls it: the header button for a new payee
   * saves the contact without a payment.
   */
  protected readonly addressBookService = inject(AddressBookService);
  protected readonly flow = inject(PaymentFlowService);

  /**
   * Required inputs throw when read before the parent has bound them. They are therefore read in
   * the template and in the lazy `initials`, not in a field initialiser.
   */
  readonly title = input.required<string>();
  readonly name = input.required<string>();
  /** The letters of the badge where they are not the name's own. */
  readonly badge = input<string>();
  /** The customer may call the payee something else. */
  readonly editable = input(false, { transform: booleanAttribute });
  /**
   * Leaves out the scam warning, which otherwise shows for a payee that is being added. Written as
   * a bare attribute, as the biller page does, it counts as true through the transform.
   */
  readonly isBiller = input(false, { transform: booleanAttribute });

  /**
   * Passes on the action of the inner page. Nothing is stored or navigated at this point, so a
   * parent that does not listen leaves the customer on the page.
   */
  readonly next = output<void>();

  /**
   * Held as a field because a template can reach members of the class but not imported constants.
   */
  protected readonly securityPage = ExternalLink.moravelSecurity;
  /**
   * A badge from the parent wins, and just a missing one falls back to the name. The biller page
   * passes "B" when it finds no initials, and that "B" is shown whatever the nickname in `name`
   * is.
   */
  protected readonly initials = computed(
    () => this.badge() ?? stringHelpers.getNameInitials(this.name()),
  );

  /**
   * Reached from the name link, which offers a button just when `editable` is set. The promise of
   * the navigation is deliberately not awaited.
   */
  protected rename(): void {
    void this.routingService.navigateForward(PageKey.PaymentRenamePayeePage);
  }

  /**
   * `payload` is the new position of the toggle. No copy is kept here: the tile's `checked` is
   * read from the payment in the flow, so the store remains the one place that decides what is
   * shown.
   */
  protected save(payload: boolean): void {
    this.store.dispatch(EarlierPaymentActions.savePayeeAsContact({ payload }));
  }
}
