/*
 * Turns each thing the customer can do with PayTo agreements into one HTTP call. Answers to a
 * pending action share `resolve`, which needs the ids of both the agreement and the action;
 * cancelling, pausing and resuming share `changeStatus`, which needs the agreement's id alone.
 * Calls that change an agreement yield an agreement in return, so the caller can show the result
 * without a second request.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { AuditRecord } from '../payments/payment-requests';
import { PayToResolution, PayToStatusChange } from './pay-to';
import type {
  PayToAgreement,
  PayToAgreementsPage,
  PayToAgreementUpdate,
  PayToEligibleAccount,
} from './pay-to-agreement';

@Service()
export class PayToApiService {
  private readonly api = inject(ApiClient);

  /**
   * The first page is asked for without `page`; later ones add the number to the audit fields.
   */
  getAgreements(body: AuditRecord & { page?: number }): Observable<PayToAgreementsPage> {
    return this.api.post('pay-to/agreements', body);
  }

  getAgreementDetails(agreementId: string): Observable<PayToAgreement> {
    return this.api.get(agreement(agreementId));
  }

  getEligibleAccounts(audit: AuditRecord): Observable<PayToEligibleAccount[]> {
    return this.api.post('pay-to/accounts', audit);
  }

  authorise(agreementId: string, actionId: string): Observable<PayToAgreement> {
    return this.resolve(agreementId, actionId, PayToResolution.Confirm);
  }

  decline(agreementId: string, actionId: string): Observable<PayToAgreement> {
    return this.resolve(agreementId, actionId, PayToResolution.Decline);
  }

  cancel(agreementId: string): Observable<PayToAgreement> {
    return this.changeStatus(agreementId, PayToStatusChange.Cancel);
  }

  pause(agreementId: string): Observable<PayToAgreement> {
    return this.changeStatus(agreementId, PayToStatusChange.Pause);
  }

  resume(agreementId: string): Observable<PayToAgreement> {
    return this.changeStatus(agreementId, PayToStatusChange.Resume);
  }

  /**
   * Posts to the same path from which `getAgreementDetails` reads.
   */
  updateAgreement(agreementId: string, body: PayToAgreementUpdate): Observable<PayToAgreement> {
    return this.api.post(agreement(agreementId), body);
  }

  private resolve(agreementId: string, actionId: string, resolution: PayToResolution) {
    const path = `${agreement(agreementId)}/action/${encodeURIComponent(actionId)}`;
    return this.api.post<PayToAgreement>(path, { resolution });
  }

  private changeStatus(agreementId: string, change: PayToStatusChange) {
    return this.api.post<PayToAgreement>(`${agreement(agreementId)}/status`, { change });
  }
}

/**
 * Encoding keeps an id within one path segment: "a/b" becomes "a%2Fb".
 */
const agreement = (id: string) => `pay-to/agreements/${encodeURIComponent(id)}`;
