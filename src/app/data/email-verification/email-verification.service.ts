/*
 * Asks the bank to send the verification email again and leads the customer through it. The public
 * trigger goes through the store: it hands over the resend action, and the effect for that action
 * calls back into this service for the HTTP request. After success the to-do is cleared in client
 * storage, insights and achievements, and the confirmation page opens.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { injectSuccess } from '../../core/store/outcome';
import { AchievementActionService } from '../achievements/achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from '../achievements/achievements';
import { InsightsActions } from '../insights/insights.actions';
import { EmailVerificationActions } from './email-verification.slice';

/** Customers show that an email address is theirs by a link that the bank sends there. */
@Service()
export class EmailVerificationService {
  private readonly api = inject(ApiClient);
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly achievementActionService = inject(AchievementActionService);

  resendVerificationEmail(): Observable<unknown> {
    return this.api.get('generate-verification-email', {}, { mayBeEmpty: true });
  }

  /** Has the email sent again, and tells the customer what to do with it. */
  triggerResendEmailVerificationEmail(): void {
    // `void` drops the result, so a caller has nothing to wait for and learns how the sending went
    // from the store.
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          EmailVerificationActions.resendVerificationEmail(),
          EmailVerificationActions.resendVerificationEmailSuccess,
          EmailVerificationActions.resendVerificationEmailError,
        ),
      loadedAction: () => this.navigateToEmailVerificationConfirmation(),
    });
  }

  private navigateToEmailVerificationConfirmation(): Promise<boolean> {
    // The effect that follows a change of address sets this same flag back to false, so both
    // places must use the same key.
    const payload = { hasDismissedVerifyEmailTodo: true };
    this.store.dispatch(ClientStorageActions.setClientStorageItems({ payload }));
    this.store.dispatch(InsightsActions.removeTodo({ payload: 'EmailVerification' }));
    this.achievementActionService.completeAchievement(
      ToDoTileId.verifyEmail,
      AchievementCategoryIds.security,
    );
    // Comes last, so that the updates above have been sent off before the confirmation page opens.
    return this.routingService.navigateForward(PageKey.EmailVerificationConfirmation);
  }
}
