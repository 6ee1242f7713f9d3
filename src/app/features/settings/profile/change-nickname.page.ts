/*
 * Lets the customer set, change or remove the nickname. The form's events are turned into one
 * signal that holds the typed text and whether a check is still running, and the save button
 * depends on it. A profanity check is attached to the input once it has been rendered. Saving goes
 * through a store action and, if it succeeds, the page confirms and steps back.
 */
import { afterNextRender, Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import {
  selectCustomerNickname,
  selectUpdateNicknameLoading,
} from '../../../data/customer/customer-preferences.selectors';
import { ProfanityValidator } from '../../../data/customer/profanity-validator';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import { CustomerDetailsAnalyticsAction } from '../customer-details-analytics';

/** How the app greets the customer. */
@Component({
  selector: 'page-change-nickname',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, InputAutofocusDirective, InputComponent],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Change your nickname"
      actionText="Save"
      [controlGroup]="form"
      [actionButtonDisabled]="!canSave()"
      [loading]="saving()"
      [disableBackButton]="saving()"
      (action)="save()"
    >
      <zt-input
        #field
        id="nickname"
        theme="v2"
        label="Nickname"
        labelForError="nickname"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
        [defaultValue]="nickname()"
        [required]="false"
        [maxLength]="30"
        [errorMessages]="{ isProfane: 'Please choose another nickname' }"
      />
    </zt-action-page>
  `,
})
export class ChangeNicknamePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Can be read only once the view exists; reading it in the constructor body would throw.
   */
  private readonly field = viewChild.required(InputComponent);
  protected readonly nickname = this.store.selectSignal(selectCustomerNickname);
  protected readonly saving = this.store.selectSignal(selectUpdateNicknameLoading);
  protected readonly form = new FormGroup({});
  /**
   * Listens to events and not to valueChanges, because the end of an asynchronous check changes
   * the status but not the value. With valueChanges alone, isChecking could stay true after the
   * check was over. A missing or null nickname is treated as empty text. The cast is needed
   * because the group is declared without controls.
   */
  private readonly state = toSignal(
    this.form.events.pipe(
      map(() => ({
        typed: (this.form.value as { nickname?: string | null }).nickname ?? '',
        isChecking: this.form.pending,
      })),
    ),
  );
  /**
   * False until the first form event and while a check is pending. With no stored nickname and an
   * empty field, both sides are '' and there is nothing to save. With "Sam" stored and the field
   * emptied, the texts differ, so the nickname can be removed.
   */
  protected readonly canSave = computed(() => {
    const state = this.state();
    return !!state && !state.isChecking && state.typed !== (this.nickname() ?? '');
  });

  /**
   * inject has to run here in the constructor, while the input is available only after rendering,
   * so the two steps are split. validate is taken off its object, so it must work without being
   * called as a method of it.
   */
  constructor() {
    const { validate } = inject(ProfanityValidator);
    afterNextRender(() => this.field().addAsyncValidator('name', validate));
  }

  /**
   * Unlike an email address, an empty text is a valid payload here and is sent on. The fallback to
   * '' covers a state that has not been set yet.
   */
  protected async save(): Promise<void> {
    const isSaved = await this.whereabouts.carryOut(
      CustomerPreferencesActions.updateCustomerNickname({ payload: this.state()?.typed ?? '' }),
      CustomerPreferencesActions.updateCustomerNicknameSuccess,
      CustomerPreferencesActions.updateCustomerNicknameError,
      "We couldn't save your new nickname.",
    );
    if (isSaved) {
      this.goBack();
    }
  }

  /**
   * Steps back once to the page that opened this one. The confirmation is not awaited, so it does
   * not hold up the return.
   */
  private goBack(): void {
    void this.dialogService.show({ title: 'Nickname updated', withButtons: false });
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.customerDetails,
      CustomerDetailsAnalyticsAction.editNicknameSuccess,
      '',
    );
    void this.routingService.navigateBackward();
  }
}
