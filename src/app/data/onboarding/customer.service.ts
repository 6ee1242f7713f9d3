/*
 * Posts the data of a new customer and hands back the reply as a stream, typed by a cast that
 * checks nothing at run time.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { takesLong } from '../../core/api/http-request.interceptor';
import type { CreateCustomerRequest } from './create-customer-request';
import type { CreateCustomerReply } from './customer-creation';

@Service()
export class CustomerService {
  private readonly api = inject(ApiClient);

  /** The ids tell the fraud controls which application this is. */
  createV3({ account, customer }: CreateCustomerRequest, ids: object) {
    // The ids are merged into the customer, not the account, and win over an equal key there
    // because they are spread last.
    const request = { account, customer: { ...customer, ...ids } };
    return this.api.post(
      'onboarding/v3/customer',
      request,
      takesLong,
    ) as Observable<CreateCustomerReply>;
  }
}
