/*
 * Builds the request body from the identity state and the ids and consent handed in.
 */
import { signUpAddresses } from '../onboarding/sign-up-addresses';
import type { IdentityVerificationState } from './identity-verification.slice';

/** What the identity service is told of the person when their check begins. */
export function buildOpenIdvRequest(
  state: IdentityVerificationState,
  userDetailId: string,
  customerSessionId: string,
  creditBureauConsent: boolean,
) {
  // `middleName` may be missing and is then sent as an empty string. `additionalNames` must be a
  // list; its empty entries are dropped, so ['Ann', ''] is sent as ['Ann'].
  const { dateOfBirth, firstName, gender, lastName, middleName, additionalNames } = state;
  return {
    addresses: signUpAddresses(state.primaryAddress, state.residentialAddress),
    applicationId: userDetailId,
    biocatchSessionId: customerSessionId,
    consents: [{ isProvided: creditBureauConsent, name: 'creditBureau' }],
    dateOfBirth,
    firstName,
    gender,
    lastName,
    middleName: middleName ?? '',
    otherNames: additionalNames.filter(Boolean),
    title: 'Mx',
  };
}
