/*
 * Takes the security code, sends it off to create the PayID and handles both ways this can end.
 * The form's action opens the loading page, which runs the creation and calls back: success is
 * tracked and emitted to the host, failure is tracked, goes back and shows the message. Sending a
 * new code runs beside this through the store, with a subscription that watches for an error in
 * generating it. The alias is read once, so it has to be selected before this component is
 * created.
 */
import { Component, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { filter } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { OtpValidityText } from '../../../core/model/login';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { PayIdAnalyticsDetails } from '../../../device/telemetry/pay-id-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { payIdAliasHelpers } from '../../../data/pay-id/pay-id';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { PayIdActions, payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { ResendCodeComponent } from '../../../design-system/display/resend-code/resend-code.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SecurityCodeVerificationInputComponent } from '../../../design-system/inputs/contact-inputs/security-code-verification-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/**
 * The end of linking a PayID. The code went to the contact detail itself: whoever has it there owns it. The page
 * around it says what follows.
 */
@Component({
  selector: 'mb-link-pay-id',
  imports: [
    ActionPageComponent,
    InputAutofocusDirective,
    ResendCodeComponent,
    SecurityCodeVerificationInputComponent,
  ],
  template: `
    <zt-action-page
      heading="Enter security code"
      zt-automation-id="zt-pay-id-enter-security-code"
      [actionText]="actionText()"
      [controlGroup]="form"
      (action)="createPayId()"
    >
      <zt-security-code-verification-input
        #field
        id="securityCode"
        label="Security code"
        zt-automation-id="zt-pay-id-enter-security-code-field"
        [subLabel]="'Drop in the code we sent to ' + alias"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <zt-resend-code
        isSendButtonVisible
        [description]="validity"
        [maxTimeout]="180"
        [sending$]="sending$"
        [sent$]="sent$"
        (sendButtonOnClick)="sendNewCode()"
        (countdownOnFinish)="allowNewCode()"
      />
    </zt-action-page>
  `,
})
export class LinkPayIdComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly payIdService = inject(PayIdService);

  readonly actionText = input.required<string>();
  readonly loadingText = input.required<string>();
  /** For the analytics. */
  readonly eventName = input.required<string>();

  /** It has to leave the loading page. */
  readonly linked = output();

  /**
   * Starts empty: the code input gets this group and the id securityCode, and createPayId reads
   * the value under that same key.
   */
  protected readonly form = new FormGroup({});
  protected readonly validity = OtpValidityText.validForThree;
  protected readonly sending$ = this.store.select(payIdSlice.selectOtpTokenGenerating);
  protected readonly sent$ = this.store.select(payIdSlice.selectOtpTokenGenerated);
  /**
   * The last pair of brackets reads the signal at once, so this is a snapshot: a later selection
   * in the store changes neither the alias shown nor the type that is tracked.
   */
  private readonly selectedAlias = this.store.selectSignal(payIdSlice.selectSelectedAlias)();
  protected readonly alias = this.selectedAlias
    ? payIdAliasHelpers.formatPayIdAlias(this.selectedAlias)
    : '';

  /**
   * Subscribes here because takeUntilDestroyed without an argument needs an injection context. The
   * filter drops the empty state, so only a real error leads to leaveWithoutCode. An error already
   * in the store on creation counts too, as select emits the current value first.
   */
  constructor() {
    this.store
      .select(payIdSlice.selectOtpTokenGenerateError)
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => void this.leaveWithoutCode());
  }

  protected allowNewCode(): void {
    this.store.dispatch(PayIdActions.resetGenerateOtpToken());
  }

  protected sendNewCode(): void {
    this.store.dispatch(PayIdActions.generateOtpToken());
  }

  /**
   * Hands the work to the loading page: load runs the creation, then one of the two callbacks
   * follows. The action carries only the code; the alias and the account were put in the store by
   * the pages before.
   */
  protected createPayId(): void {
    const { securityCode: otpToken } = this.form.value as { securityCode: string };
    void this.routingService.navigateToLoading({
      loadingText: this.loadingText(),
      load: () => this.payIdService.change(PayIdActions.createPayId({ otpToken })),
      loadedAction: async () => this.tellSuccess(),
      errorAction: (message) => this.explain(message as string),
    });
  }

  private tellSuccess(): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.actionSuccess, {
      [AnalyticsParameterKey.Name]: this.eventName(),
      [AnalyticsParameterKey.Value]: payIdAliasHelpers.getPayIdAliasTypeLabel(this.selectedAlias),
    });
    // Emitted after tracking, while the loading page is still open; the host does the navigation,
    // since this component goes nowhere on success.
    this.linked.emit();
  }

  private async explain(message: string): Promise<void> {
    this.trackFailure(PayIdAnalyticsDetails.OtpValidation);
    // Back first, so that the loading page is gone and the dialog appears over the code form,
    // where a code can be entered again.
    await this.routingService.navigateBackward();
    await this.dialogService.show({ ...DefaultErrorDialog, message });
  }

  private async leaveWithoutCode(): Promise<void> {
    this.trackFailure(PayIdAnalyticsDetails.OtpGeneration);
    // Both steps wait for the dismissal: the customer sees the error first, then the generation
    // state is reset and the page is left.
    await this.dialogService.show(DefaultErrorDialog, {
      didDismiss: () => {
        this.store.dispatch(PayIdActions.resetGenerateOtpToken());
        void this.routingService.navigateBackward();
      },
    });
  }

  private trackFailure(details: string): void {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.actionFailure,
      this.eventName(),
      details,
    );
  }
}
