import { inject, Service } from '@angular/core';
import { catchError, map, Observable, of, throwError } from 'rxjs';
import type { PasskeyRegistration } from '../../core/store/auth.actions';
import type { TokensState } from '../../core/store/tokens.slice';
import { ApiClient } from '../../core/api/api-client';
import {
  resultOfRefusal,
  resultOfReply,
  ValidateCustomerIdReply,
  ValidateCustomerIdRequest,
  ValidateCustomerIdResult,
} from '../identity-documents/identity-check-request';

export interface CreateUserReply {
  accessToken?: string;
  otpUuid: string;
  providerAlias?: string;
  authProviderUserId: string;
  username: string;
}

export interface ActivateUserRequest {
  /** The code that the customer typed. */
  activationToken: string;
  authProviderUserId: string | null;
  deviceName: string;
  isTncAccepted: true;
  mobileNumber: string;
  otpUuid: string | null;
  username: string | null;
}

export interface ActivateUserReply extends TokensState {
  userId: string;
}

/** Creates the login of a new customer, and of their devices; checks who they are. */
@Service()
export class UserService {
  private readonly api = inject(ApiClient);

  /** The bank sends a code to the number. */
  onboardingCreateUser(body: { mobileNumber: string }): Observable<CreateUserReply> {
    return this.api.post('onboarding/signup', body);
  }

  onboardingActivateUser(body: ActivateUserRequest): Observable<ActivateUserReply> {
    return this.api.post('onboarding/activate', body);
  }

  /** The reply tells the phone how to make the passkey. */
  v2RegisterDevice(body: { deviceName: string; type: 'FIDO2' }): Observable<PasskeyRegistration> {
    return this.api.post('v2/device', body);
  }

  /** A check that came to a result is no failure, whatever the result. */
  validateCustomerId(body: ValidateCustomerIdRequest): Observable<ValidateCustomerIdResult> {
    return this.api
      .put<ValidateCustomerIdReply>('onboarding/customer/validate-id', body, { mayBeEmpty: false })
      .pipe(
        map(resultOfReply),
        catchError((failed: unknown) => {
          const result = resultOfRefusal(failed);
          return result ? of(result) : throwError(() => failed);
        }),
      );
  }
}
