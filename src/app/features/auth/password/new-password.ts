import { inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { EnvironmentName } from '../../../core/config/environment-config';
import { ExternalLink } from '../../../core/content/external-link';
import { ErrorCodeMessage } from '../../../core/errors/error-code-message';
import { IdentityErrorCode } from '../../../core/errors/error-codes';

export const newPasswordText = ErrorCodeMessage[
  IdentityErrorCode.passwordTooManyAttempts
] as string;

/** Even the right password is not taken any more: only a new one helps. */
export function needsNewPassword(errorCode: string | null): boolean {
  return (
    errorCode === IdentityErrorCode.passwordTooManyAttempts ||
    errorCode === IdentityErrorCode.passwordChangeRequired
  );
}

/** Where customers set a new one. Call it as a page is made. */
export function resetPasswordLink(): ExternalLink {
  const { environment } = inject(AppMetadataService).metadata;
  return environment === EnvironmentName.uat
    ? ExternalLink.moravel2UsernamePageUAT
    : ExternalLink.moravel2UsernamePage;
}
