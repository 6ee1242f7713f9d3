/** JSON in Base64, of the standard alphabet or the one for addresses. */
function decodeJson<T>(text: string): T {
  const binary = atob(text.replace(/-/g, '+').replace(/_/g, '/'));
  const bytes = Uint8Array.from(binary, (byte) => byte.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes)) as T;
}

/** The user name in an access token, to show or remember. Unverified: never decide by it. */
export function usernameOf(accessToken: string | null | undefined): string | null {
  try {
    const claims = decodeJson<{ preferred_username?: string }>(accessToken?.split('.')[1] ?? '');
    return claims.preferred_username ?? null;
  } catch {
    return null; // the log-in does not depend on it
  }
}

/** The page for which a phone signed with a passkey. Fails when the credential does not tell. */
export function originOf(credential: string): string {
  const { response } = JSON.parse(credential) as { response: { clientDataJSON: string } };
  const { origin } = decodeJson<{ origin?: string }>(response.clientDataJSON);
  if (!origin) {
    throw new Error('The passkey names no origin.');
  }
  return origin;
}
