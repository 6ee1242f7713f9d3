import { inject, Service } from '@angular/core';
import { EMPTY } from 'rxjs';
import { catchError } from 'rxjs/operators';
import { ApiClient } from '../api/api-client';
import { AppMetadataService } from '../config/app-metadata.service';
import type { AppErrorCode } from './error-codes';

interface ClientError {
  code: AppErrorCode;
  /** Never a name, number or token. */
  message?: string;
}

const maxLength = 1000;

/** Tells the back end about faults of the app. It never fails towards its caller. */
@Service()
export class ClientLogErrorsService {
  private readonly api = inject(ApiClient);
  private readonly appMetadataService = inject(AppMetadataService);
  /** Reports wait here until the device has told its name. */
  private held: ClientError[] | null = [];

  reportError(error: ClientError): void {
    if (this.held) {
      this.held.push(error);
    } else {
      this.send(error);
    }
  }

  enableMessageSending(): void {
    const held = this.held ?? [];
    this.held = null;
    held.forEach((error) => this.send(error));
  }

  private send({ code, message }: ClientError): void {
    const { version, manufacturer, model, platform, deviceVersion } =
      this.appMetadataService.metadata;
    this.api
      .post('log-client-errors', {
        code,
        message: message?.slice(0, maxLength),
        deviceInfo: { appVersion: version, manufacturer, model, platform, version: deviceVersion },
      })
      .pipe(catchError(() => EMPTY))
      .subscribe();
  }
}
