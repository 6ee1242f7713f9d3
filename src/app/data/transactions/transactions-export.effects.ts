/*
 * Fetches the transactions that a search finds as a file, saves it on the device and opens it. The
 * steps are chained, so an error in one skips those after it. Success and failure are each
 * reported back to the store as an action.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { AppErrorCode } from '../../core/errors/error-codes';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { FileService } from '../../device/file.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { MbAccountTransactionsService } from './mb-account-transactions.service';

/**
 * The folder name handed to the file service for saved exports.
 */
const folder = 'searchTransactions';

@Service()
export class TransactionsExportEffects {
  private readonly fileService = inject(FileService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private readonly mbAccountTransactionsService = inject(MbAccountTransactionsService);

  readonly getSearchTransactionsExport$ = callEffect(
    AccountsActions.getSearchTransactionsExport,
    ignoreRepeats,
    ({ payload }) => {
      const { exportFormat, fileName } = payload;
      // The device's time zone is only a default: it is spread first, so a `timezone` key in the
      // payload replaces it.
      return this.mbAccountTransactionsService
        .getSearchTransactionsExport({ timezone: dateHelpers.getDeviceTimezone(), ...payload })
        .pipe(
          switchMap((data) =>
            this.fileService.saveFile(data, fileName, folder, exportFormat, true, true),
          ),
          switchMap(({ nativeURL }) => this.fileService.openFile(nativeURL, exportFormat)),
        );
    },
    {
      success: () => AccountsActions.getSearchTransactionsExportSuccess(),
      // The log gets the raw failure when that is a text, otherwise the same message that the
      // store receives.
      failure: ({ message }, _, failed) => {
        this.clientLogErrorsService.reportError({
          code: AppErrorCode.SmartSearchError,
          message: typeof failed === 'string' ? failed : message,
        });
        return AccountsActions.getSearchTransactionsExportError({ error: message });
      },
    },
  );
}
