/*
 * Maps each request for statements or their files to a path at the bank and passes the reply on.
 * Lists come as objects and files as texts, which the effects hand to the file service.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { ExportFormat } from '../transactions/transactions';
import { type InterestYears, type Statement, StatementType } from './statement';

/** Files come whole, as Base64. */
@Service()
export class StatementsApiService {
  private readonly api = inject(ApiClient);

  /** With `earlierPlatform`, the statements that the account had there. */
  getAccountStatements(accountId: string, earlierPlatform = false): Observable<Statement[]> {
    return this.api.getList(`statements/${accountId}${earlierPlatform ? '?MoravelOne=true' : ''}`);
  }

  getStatementExportById(
    accountId: string | undefined,
    statementId: string | undefined,
    format: ExportFormat,
    type?: StatementType,
  ): Observable<string> {
    // The type decides which ids count: the statement of interest takes none, the interim one and
    // the proof take the account, and a monthly statement, which has no type, takes both.
    switch (type) {
      case StatementType.INTEREST:
        return this.api.get('statements/interest');
      case StatementType.INTERIM:
        return this.api.get(`statements/${accountId}/interim`);
      case StatementType.PROOF_OF_BALANCE:
        return this.api.get(`statements/proof-of-balance/${accountId}`);
      default:
        // The format matters only here: CSV gives statements/a1/s1/csv, another format the same
        // path without its last part.
        return this.api.get(
          `statements/${accountId}/${statementId}${format === ExportFormat.CSV ? '/csv' : ''}`,
        );
    }
  }

  getStatementInterestFinancialYears(): Observable<InterestYears> {
    return this.api.get('statements/interest/financial-years');
  }

  getInterestStatementByYear(year: number): Observable<string> {
    return this.api.get(`statements/interest/${year}`);
  }
}
