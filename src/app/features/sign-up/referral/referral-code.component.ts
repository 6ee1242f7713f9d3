/*
 * Checks a typed code through the store and reports one of two outcomes to the parent. applyCode
 * takes the trimmed text, dispatches the validation, waits for its response or error, and then
 * either sets apiError or shows a short dialog and emits applied. Skip emits the trimmed text
 * without checking it. The form holds the text, apiError the message for the field, and
 * validating, read from the store, drives the loading state.
 */
import { Component, effect, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import { ReferralCodeValidity } from '../../../data/referral/referral-campaign';
import {
  ReferralCampaignActions,
  referralCampaignSlice,
} from '../../../data/referral/referral-campaign.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ReferralCampaignInputComponent } from '../../../design-system/inputs/identity-inputs/referral-campaign-input.component';

/** Takes the code of an offer, or of the friend who invited the person, once the bank has found it valid. */
@Component({
  selector: 'mb-referral-code',
  imports: [ActionPageComponent, ButtonComponent, ReferralCampaignInputComponent],
  template: `
    <zt-action-page
      heading="Drop in your promo code if you have one"
      actionText="Apply code"
      hideBackButton
      [controlGroup]="referralCodeFormGroup"
      [loading]="validating()"
      (action)="applyCode()"
    >
      <zt-referral-campaign-input
        [hasClear]="true"
        zt-automation-id="campaign-input"
        label="Bonus or referral code (optional)"
        [required]="false"
        [displayOptional]="false"
        [controlGroup]="referralCodeFormGroup"
        [apiError]="apiError()"
        [postText]="validating() ? 'Checking referral code' : ''"
        (clearInput)="apiError.set('')"
        (ztInput)="apiError.set('')"
      />
      <p class="font-secondary" zt-automation-id="disclaimer">
        Available during offer period. Ts&amp;Cs apply.
      </p>
      <zt-button zt-post-action isSecondary (buttonClick)="skipped.emit(typedCode)">Skip</zt-button>
    </zt-action-page>
  `,
  styles: `
    p {
      color: var(--zt-text-secondary);
    }
  `,
})
export class ReferralCodeComponent {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);

  readonly storedCode = input<string | null>(null);

  readonly applied = output<string>();
  /** Carries what was typed. */
  readonly skipped = output<string>();

  protected readonly referralCodeFormGroup = new FormGroup({ referralCode: new FormControl('') });
  /**
   * Emptied as soon as the person types or clears the field, so an old message doesn't stand
   * beside new text.
   */
  protected readonly apiError = signal('');
  protected readonly validating = this.store.selectSignal(
    referralCampaignSlice.selectReferralCodeValidating,
  );

  constructor() {
    // An effect, because the input has no bound value yet while the constructor runs. It runs
    // again when storedCode changes and then replaces what has been typed; a null stored code
    // clears the field.
    effect(() => this.referralCodeFormGroup.setValue({ referralCode: this.storedCode() }));
  }

  protected async applyCode(): Promise<void> {
    // Taken once, before the wait, so the code emitted later is the one that was checked, even if
    // the field changes meanwhile.
    const code = this.typedCode;
    if (!code) {
      this.apiError.set('Enter your promo code.');
      return;
    }
    // Noted before the wait and asked after it. If the person has moved on by then, the outcome is
    // dropped: no message, no dialog and no applied.
    const isStillHere = this.whereabouts.note();
    // Checked in capitals but emitted as typed: ' abc ' is trimmed to 'abc', checked as 'ABC' and
    // passed to applied as 'abc'.
    const { payload } = await this.outcomeOf(
      ReferralCampaignActions.validateReferralCampaignCode({
        payload: { code: code.toUpperCase() },
      }),
      ReferralCampaignActions.validateReferralCampaignCodeResponse,
      ReferralCampaignActions.validateReferralCampaignCodeError,
    );
    if (!isStillHere()) {
      return;
    }
    // A string payload counts as a failure and has to be tested first, as it has no status to
    // compare. It gets the same message as a code that isn't valid.
    if (typeof payload === 'string' || payload.status !== ReferralCodeValidity.valid) {
      this.apiError.set('Check code is correct or has expired.');
      return;
    }
    this.apiError.set('');
    // applied fires when the dialog is dismissed, not when it opens, so the parent doesn't
    // navigate while the confirmation is still showing.
    await this.dialogService.show(
      { message: 'Referral code applied', withButtons: false },
      { didDismiss: () => this.applied.emit(code) },
    );
  }

  protected get typedCode(): string {
    // A null from the form becomes an empty string, so callers always get a string. Spaces alone
    // trim to nothing, and applyCode then asks for a code.
    return this.referralCodeFormGroup.value.referralCode?.trim() ?? '';
  }
}
