/*
 * Presents the customer's names, contact details and addresses as signals read from the store, and
 * sends the customer on to the pages that change them. Data flows one way: a method dispatches an
 * action, calls a service or navigates, and new values come back through the selectors, not as
 * return values. The exception is editEmail, which waits for the outcome of a request before it
 * decides where to go. Analytics events are reported just before the step they describe, and both
 * addresses share one change page that is told which of them is meant.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DebugInfoService } from '../../../core/config/debug-info.service';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AddressType } from '../../../data/addresses/addresses';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ChatService } from '../../../data/chat/chat.service';
import { formatCustomerAddress } from '../../../data/customer/customer-addresses';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import {
  selectEditAddressEnabled,
  selectGetCustomerDetailsError,
  selectPrimaryAddress,
  selectResidentialAddress,
  selectUserPayIdRegistrationLoading,
} from '../../../data/customer/customer-details.selectors';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { selectCustomerCallName } from '../../../data/customer/customer-preferences.selectors';
import { EmailVerificationService } from '../../../data/email-verification/email-verification.service';
import { selectVerificationEmailResent } from '../../../data/email-verification/email-verification.slice';
import { AdvancedTileComponent } from '../../../design-system/display/advanced-tile/advanced-tile.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ProfileInitialsComponent } from '../../../design-system/display/profile-initials/profile-initials.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { HideMobileNumberPipe } from '../../../design-system/foundation/pipes/hide-mobile-number.pipe';
import { NameInitialsPipe } from '../../../design-system/foundation/pipes/name-initials.pipe';
import { NumberMaskPipe } from '../../../design-system/foundation/pipes/number-mask.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { CustomerDetailsAnalyticsAction } from '../customer-details-analytics';
import { CallUsService } from '../help/call-us.service';
import { ChatWithUsComponent } from '../help/chat-with-us.component';

/** What the bank knows of the customer, and the way to each change. */
@Component({
  selector: 'page-customer-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AdvancedTileComponent,
    AlertTileComponent,
    ButtonComponent,
    ChatWithUsComponent,
    HideMobileNumberPipe,
    IconComponent,
    LinkComponent,
    NameInitialsPipe,
    NumberMaskPipe,
    PageComponent,
    ProfileInitialsComponent,
    ReadDigitsDirective,
  ],
  templateUrl: './customer-details.page.html',
  styleUrl: './customer-details.page.scss',
})
export class CustomerDetailsPage {
  private readonly store = inject(Store);
  /**
   * Obtained in a field initialiser because that is an injection context; inside editEmail, which
   * runs on a tap, inject() would throw.
   */
  private readonly outcomeOf = injectOutcome();
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly callUsService = inject(CallUsService);
  private readonly chatService = inject(ChatService);
  private readonly emailVerificationService = inject(EmailVerificationService);
  /**
   * Protected so that the template can reach it, which Angular does not allow for a private field.
   */
  protected readonly debugInfoService = inject(DebugInfoService);

  protected readonly loadError = this.store.selectSignal(selectGetCustomerDetailsError);
  protected readonly callName = this.store.selectSignal(selectCustomerCallName);
  /**
   * The whole state of the slice, not a single value, so whatever is computed from it runs again
   * when another part of the slice changes.
   */
  protected readonly details = this.store.selectSignal(
    customerDetailsSlice.selectCustomerDetailsState,
  );
  /**
   * Follows the PayID request that editEmail dispatches, so the page can show that the tap is
   * still being worked on.
   */
  protected readonly checkingPayId = this.store.selectSignal(selectUserPayIdRegistrationLoading);
  protected readonly verificationSent = this.store.selectSignal(selectVerificationEmailResent);
  protected readonly canEditAddress = this.store.selectSignal(selectEditAddressEnabled);
  private readonly residentialAddress = this.store.selectSignal(selectResidentialAddress);
  /**
   * What this page calls the mailing address is the primary address in the selector, in
   * AddressType and in the analytics action.
   */
  private readonly mailingAddress = this.store.selectSignal(selectPrimaryAddress);

  /**
   * Runs again on a change anywhere in the slice, but signals compare by value for strings, so an
   * unchanged name does not disturb what depends on it.
   */
  protected readonly fullName = computed(() =>
    stringHelpers.formatFirstLastName(this.details().firstName, this.details().lastName),
  );
  /**
   * The raw address stays private and the template gets the formatted one, worked out again when
   * the selected address changes.
   */
  protected readonly residential = computed(() => formatCustomerAddress(this.residentialAddress()));
  protected readonly mailing = computed(() => formatCustomerAddress(this.mailingAddress()));

  /**
   * Templates see class members and not imported enums, so the enum values they need are held in
   * fields.
   */
  protected readonly mobileNumber = NumberMaskKind.MobileNumber;
  protected readonly chatSource = ChatSourcePage.CustomerDetails;
  /** The bank does not take this request from the app yet. */
  protected readonly shouldShowCloseCustomerAccount = false;
  /**
   * Read once, when the page is created: a flag that changes while the page is open takes effect
   * the next time it is built.
   */
  private readonly offersChat =
    inject(FeatureFlagService).isFeatureEnabled('replaceCallUsWithChat');

  /**
   * Returns nothing to wait for. The outcome shows up in the signals above, the failure in
   * loadError.
   */
  protected load(): void {
    this.store.dispatch(CustomerDetailsActions.getCustomerDetails());
  }

  protected editNickname(): void {
    this.track(CustomerDetailsAnalyticsAction.editNickname);
    void this.routingService.navigateForward(PageKey.CustomerDetailsChangeNicknamePage);
  }

  /**
   * Does not wait for the email to be sent; verificationSent is the signal that tells the page
   * about it.
   */
  protected verifyEmail(): void {
    this.track(CustomerDetailsAnalyticsAction.verifyEmail);
    this.emailVerificationService.triggerResendEmailVerificationEmail();
  }

  /** A PayID ends with its email address: whoever has one hears of it first. */
  protected async editEmail(): Promise<void> {
    // Has to be taken before the await, since it marks the place the customer is at when the
    // request starts.
    const isStillHere = this.whereabouts.note();
    // Dispatches the first action and continues with whichever of the other two answers it, so a
    // failure arrives as an ordinary value and needs no try/catch.
    const outcome = await this.outcomeOf(
      CustomerDetailsActions.getUserPayIdRegistration(),
      CustomerDetailsActions.getUserPayIdRegistrationSuccess,
      CustomerDetailsActions.getUserPayIdRegistrationError,
    );
    // The customer may have gone elsewhere during the wait. Without this check a late answer would
    // open a page or an error dialog on top of whatever is shown by then.
    if (!isStillHere()) {
      return;
    }
    // The error type is tested first, which leaves the success action for the next branch, where
    // payload.isEmailTessalyRegistered can be read.
    if (outcome.type === CustomerDetailsActions.getUserPayIdRegistrationError.type) {
      this.showEmailError();
    } else if (outcome.payload.isEmailTessalyRegistered) {
      this.track(CustomerDetailsAnalyticsAction.editEmailAddressConfirmation);
      void this.routingService.navigateForward(PageKey.CustomerDetailsChangeEmailConfirmationPage);
    } else {
      // A registered email goes by way of the confirmation page and any other goes straight to the
      // change page. The two ways have separate analytics actions, so they can be told apart in
      // the figures.
      this.track(CustomerDetailsAnalyticsAction.editEmailAddress);
      void this.routingService.navigateForward(PageKey.CustomerDetailsChangeEmailPage);
    }
  }

  protected editResidentialAddress(): void {
    this.track(CustomerDetailsAnalyticsAction.editResidentialAddress);
    this.openChangeAddress(AddressType.Residential);
  }

  /**
   * Differs from editResidentialAddress in the analytics action and the address type alone; the
   * page that opens is the same.
   */
  protected editMailingAddress(): void {
    this.track(CustomerDetailsAnalyticsAction.editPrimaryAddress);
    this.openChangeAddress(AddressType.Primary);
  }

  protected closeAccount(): void {
    void this.dialogService.show({
      type: 'info',
      title: 'Before you continue',
      message: 'Your account needs to have a balance of $0 and no pending transactions.',
      buttons: [
        { text: 'Go back', role: 'cancel', secondary: true },
        {
          text: 'Continue',
          role: 'cancel',
          secondary: true,
          // Moving on hangs on this handler. "Go back" has none, so it merely answers the dialog
          // and the customer stays here.
          handler: () =>
            this.routingService.navigateForward(PageKey.CloseCustomerAccountImpactsPage),
        },
      ],
    });
  }

  /**
   * The address type travels in the navigation state and not in the URL, so the change page cannot
   * tell from its path which address it is to edit.
   */
  private openChangeAddress(addressType: AddressType): void {
    void this.routingService.navigateForward(PageKey.CustomerDetailsChangeAddressPage, {
      routeOptions: { state: { addressType } },
    });
  }

  /**
   * Offers a single way to get help, chat or phone, depending on the flag. The text and the action
   * are chosen together, so the button cannot say one thing and do the other.
   */
  private showEmailError(): void {
    const way = this.offersChat
      ? {
          text: 'Chat with us',
          // Passes EditEmail as the source, not this page's own chatSource, so a chat begun after
          // this failure can be told from one begun elsewhere on the page.
          open: () => this.chatService.openChat(ChatSourcePage.EditEmail),
        }
      : { text: 'Call us', open: () => this.callUsService.openActionSheet() };
    // The button text is reused in the message in lower case: "Chat with us" gives "Please try
    // again or chat with us if the problem continues."
    void this.dialogService.show({
      type: 'error',
      title: "We couldn't update your email at this time",
      message: `Please try again or ${way.text.toLowerCase()} if the problem continues.`,
      buttonsStacked: true,
      buttons: [
        { text: 'OK', role: 'cancel' },
        { text: way.text, role: 'cancel', secondary: true, handler: way.open },
      ],
    });
  }

  /**
   * Keeps the category the same for the events of this page; callers choose just the action.
   */
  private track(action: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.customerDetails, action, '');
  }
}
