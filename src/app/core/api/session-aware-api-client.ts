import { Service } from '@angular/core';
import { ApiClient } from './api-client';

/**
 * For calls on behalf of a logged-in customer: each waits until a running token refresh has ended.
 * The interceptor sees to that for every request that carries tokens.
 */
@Service()
export class SessionAwareApiClient extends ApiClient {}
