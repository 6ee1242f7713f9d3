import { Service } from '@angular/core';
import { registerPlugin, WebPlugin } from '@capacitor/core';
import { defer, Observable } from 'rxjs';

/** Passkeys of the phone's own authenticator. The credential options are those that the bank sends. */
export interface PasskeysPlugin {
  passkeyPair(request: {
    publicKeyCredentialCreationOptions: unknown;
    username: string;
  }): Promise<PasskeyAttestation>;
  passkeyAuthenticate(request: {
    publicKeyCredentialRequestOptions: unknown;
  }): Promise<PasskeyAssertion>;
}

export interface PasskeyAttestation {
  attestation: string;
}

export interface PasskeyAssertion {
  /** The public-key credential as JSON text. */
  assertion: string;
}

/**
 * The message may be JSON text whose `userHeader` and `userMessage` are meant for the customer,
 * and is plain text otherwise.
 */
export interface PasskeyFailure {
  code: string;
  message: string;
}

class PasskeysWeb extends WebPlugin implements PasskeysPlugin {
  async passkeyPair(): Promise<never> {
    throw this.unimplemented('Not implemented on web.');
  }

  async passkeyAuthenticate(): Promise<never> {
    throw this.unimplemented('Not implemented on web.');
  }
}

const Passkeys = registerPlugin<PasskeysPlugin>('Passkeys', { web: () => new PasskeysWeb() });

/** Creates a passkey on this phone and logs in with it. Fails with a `PasskeyFailure`; in a browser always. */
@Service()
export class PasskeyService {
  /** The username is the mobile number without its formatting. */
  passkeyPair(
    { publicKeyCredentialCreationOptions }: { publicKeyCredentialCreationOptions?: unknown },
    username: string,
  ): Observable<PasskeyAttestation> {
    return defer(() => Passkeys.passkeyPair({ publicKeyCredentialCreationOptions, username }));
  }

  passkeyAuthenticate(publicKeyCredentialRequestOptions: unknown): Observable<PasskeyAssertion> {
    return defer(() => Passkeys.passkeyAuthenticate({ publicKeyCredentialRequestOptions }));
  }
}
