/*
 * Checks that outside a phone the calls to both plug-ins end in an error with the code
 * 'UNIMPLEMENTED', which callers can tell from other failures.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { PasskeyService } from './passkey.service';
import { PingMfaService } from './ping-mfa.service';

it('refuses passkeys and paired phones in a browser, so that the login goes on without them', async () => {
  const passkeys = TestBed.inject(PasskeyService);
  const pingMfa = TestBed.inject(PingMfaService);
  const refused = { code: 'UNIMPLEMENTED', message: 'Not implemented on web.' };

  // The services return deferred observables: without the subscription that `firstValueFrom`
  // makes, the plug-in would not be called at all.
  await expect(firstValueFrom(passkeys.passkeyPair({}, '0400000001'))).rejects.toMatchObject(
    refused,
  );
  await expect(firstValueFrom(passkeys.passkeyAuthenticate({}))).rejects.toMatchObject(refused);
  await expect(firstValueFrom(pingMfa.generateMobilePayload())).rejects.toMatchObject(refused);
  // The wording differs for this method, the code does not.
  await expect(firstValueFrom(pingMfa.manualPairing('key'))).rejects.toMatchObject({
    ...refused,
    message: 'Method not implemented on web.',
  });
});
