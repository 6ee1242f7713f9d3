/*
 * Shows the payee once more and, when the customer goes on, hands the flow to its review stage.
 * Two cases are told apart by the URL of the current navigation: a payee just entered, read from
 * the store's newPayee and offered for saving, and a resolved one, read from the store's external
 * contact without that offer. The tile is worked out from whichever contact applies. Going on
 * first records the decision in the store and then asks the navigation service for the matching
 * stage.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { formatters } from '../../../core/helpers/formatters';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ContactType } from '../../../data/payments/payments';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ListSwitchComponent } from '../../../design-system/display/list-switch/list-switch.component';
import { ProfileInitialsComponent } from '../../../design-system/display/profile-initials/profile-initials.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { contactBpayDetails, contactBsbDetails, contactPayIdDetails } from '../state/payee-details';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';

/** "Is this right?": a payee whom the customer pays for the first time, or one the flow began with. */
@Component({
  selector: 'zt-send-money-new-contact-confirmation',
  imports: [
    ActionPageComponent,
    IconComponent,
    InfoBoxComponent,
    LinkExternalComponent,
    ListSwitchComponent,
    ProfileInitialsComponent,
  ],
  template: `
    <zt-action-page heading="Is this right?" (action)="next()">
      @if (payee(); as payee) {
        <div class="tile payee">
          <zt-profile-initials [label]="payee.initials" />
          <div class="texts">
            <strong>{{ payee.name }}</strong>
            <div class="font-secondary">{{ payee.details }}</div>
          </div>
          @if (payee.logo) {
            <zt-icon iconLabel="go to payment page for transfers" [iconName]="payee.logo" />
          }
        </div>
      }
      <zt-info-box
        title="Pause to be sure"
        message="With an increase in scams recently, take a breather to ensure any new payee is legit before transferring any money."
      >
        <zt-link-external [linkHref]="securityPage">More info on spotting a scam</zt-link-external>
      </zt-info-box>
      @if (!isResolved) {
        <div zt-pre-action class="tile">
          <zt-list-switch label="Save to contacts" [checked]="saves()" (buttonClick)="toggle()" />
        </div>
      }
    </zt-action-page>
  `,
  styles: `
    .tile {
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    .payee {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      margin-bottom: var(--zt-space-6);
      padding: var(--zt-space-4);
    }

    .texts {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    strong {
      font-weight: 500;
    }
  `,
})
export class SendMoneyNewContactConfirmationPage {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly trackingService = inject(TrackingService);

  /** Such a payee was paid before and is not saved here. */
  protected readonly isResolved =
    inject(RoutingService).getCurrentNavigation()?.url === PageKey.SendMoneyResolvedContactPage;
  /**
   * On for an entered payee until the customer switches it off. A resolved one starts with false
   * and has no switch to change that.
   */
  protected readonly saves = signal(!this.isResolved);
  protected readonly securityPage = ExternalLink.moravelSecurity;

  protected readonly payee = computed(() => {
    // For a resolved payee newPayee is passed over even if the store holds one, since it would
    // belong to an earlier entry. An entered payee falls back to the external contact when
    // newPayee is empty.
    const entered = this.isResolved ? null : this.sendMoneyStore.newPayee();
    const contact = entered?.contact ?? this.sendMoneyStore.toExternalContact();
    // Details that are missing drop out before joining, so no separator is left hanging: a biller
    // code 12345 without a reference gives just "12345". The name defaults to an empty string
    // because the details it is read from may be undefined.
    const tile = (name = '', details: (string | false | null | undefined)[], logo?: string) => ({
      name,
      details: details.filter(Boolean).join(' · '),
      initials: stringHelpers.getNameInitials(name),
      logo,
    });
    switch (contact?.contactType) {
      case ContactType.bsbAccount: {
        // The empty defaults let the formatters work on strings even when the contact has no
        // details.
        const { accountName, accountNumber = '', bsb = '' } = contactBsbDetails(contact) ?? {};
        return tile(accountName, [
          `BSB ${formatters.formatBsbNumber(bsb)}`,
          `Acc ${formatters.formatAccountNumber(accountNumber)}`,
        ]);
      }
      case ContactType.payId:
      case ContactType.payIdPhone: {
        // Both kinds of PayID share this tile; the difference in type matters elsewhere, not for
        // what is shown.
        const { payIdIdentifier = '', payIdResolvedName } = contactPayIdDetails(contact) ?? {};
        return tile(payIdResolvedName, [formatters.formatPayId(payIdIdentifier)], 'payid-logo');
      }
      case ContactType.biller: {
        const { bpayBillerCode, bpayBillerName, bpayCrn } = contactBpayDetails(contact) ?? {};
        // The contact's own number comes first. An empty one counts as missing, hence || and not
        // ??. The next source is the reference stored beside the entered payee, which the BPAY
        // form fills for a variableCrn, or the payment's own reference if there is no entered
        // payee. If that is empty too, the "Ref" part is left out.
        const number = bpayCrn || (entered ?? this.sendMoneyStore.sendMoneyDetails()).reference;
        return tile(
          bpayBillerName,
          [bpayBillerCode, number && `Ref ${formatters.digitsFormatter(number, 4)}`],
          'bpay-logo',
        );
      }
      // No contact, or one of another type, leaves the tile out; the rest of the page still works.
      default:
        return null;
    }
  });

  /**
   * The signal changes at once, so the label read after the update tells the new state: from true
   * to false it tracks toggleSaveContactDisabled.
   */
  protected toggle(): void {
    this.saves.update((saves) => !saves);
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.toggle,
      this.saves()
        ? SendMoneyAnalyticsLabel.toggleSaveContactEnabled
        : SendMoneyAnalyticsLabel.toggleSaveContactDisabled,
    );
  }

  /**
   * The store is brought up to date before the stage changes, so that the review finds the
   * decision there. A resolved payee sets addNewContactToAddressBook to false outright, which
   * clears a true left from an earlier choice. For an entered one, acceptNewPayee() gets the state
   * of the switch.
   */
  protected next(): void {
    if (this.isResolved) {
      this.sendMoneyStore.patchSendMoneyDetails({ addNewContactToAddressBook: false });
    } else {
      this.sendMoneyStore.acceptNewPayee(this.saves());
    }
    void this.navigation.nextStage(
      this.isResolved ? SendMoneyStage.ReviewResolvedContact : SendMoneyStage.ReviewNewContact,
    );
  }
}
