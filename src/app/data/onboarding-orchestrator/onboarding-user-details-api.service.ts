/*
 * Sends the requests about an application to join through the shared ApiClient. createUserDetails
 * comes first, as its reply carries the userDetailId that reading, updating, hydrating and the
 * milestones need in their path. Errors are not caught here, so they reach whoever subscribes.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { takesLong } from '../../core/api/http-request.interceptor';
import type { CreateCustomerReply } from '../onboarding/customer-creation';
import type {
  OnboardingMilestones,
  OnboardingUserDetails,
  OnboardingUserDetailsField,
} from './user-details';

/** The version of the questions that this app knows. */
const onboardingVersion = 1;

@Service()
export class OnboardingUserDetailsApiService {
  private readonly api = inject(ApiClient);

  createUserDetails(request: OnboardingUserDetails): Observable<{ userDetailId: string }> {
    return this.api.post('onboarding/user-details', request);
  }

  /**
   * Asks for the named fields only. Their type comes from the keys of OnboardingUserDetails, so a
   * misspelt field does not compile.
   */
  getUserDetails(
    { fields }: { fields: OnboardingUserDetailsField[] },
    userDetailId: string,
  ): Observable<OnboardingUserDetails> {
    return this.api.getWithMultiQuery(`${pathOf(userDetailId)}/query`, { fields });
  }

  updateUserDetails(request: OnboardingUserDetails, userDetailId: string): Observable<unknown> {
    return this.api.patch(pathOf(userDetailId), request);
  }

  getUserMilestones(userDetailId: string): Observable<OnboardingMilestones> {
    return this.api.get(`${pathOf(userDetailId)}/onboarding/${onboardingVersion}/milestones`);
  }

  /** The bank takes over what the identity check has found out. */
  hydrateUserDetailsWithIdvDetails(userDetailId: string): Observable<unknown> {
    return this.api.post(`${pathOf(userDetailId)}/onboarding/idv-complete`, null, {
      mayBeEmpty: true,
    });
  }

  /**
   * The ID travels in the body here and may be null, unlike in the calls that build their path
   * from it.
   */
  createCustomer(request: {
    customerSessionId: string;
    userDetailId: string | null;
  }): Observable<CreateCustomerReply> {
    return this.api.post('onboarding/customer/self', request, takesLong);
  }
}

/**
 * Encoding keeps the ID within one path segment: 'a/b' becomes 'a%2Fb' and cannot reach another
 * route.
 */
const pathOf = (userDetailId: string) =>
  `onboarding/user-details/${encodeURIComponent(userDetailId)}`;
