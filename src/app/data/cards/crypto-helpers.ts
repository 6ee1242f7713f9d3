import type { cipher, pki } from 'node-forge';
import forge from 'node-forge/lib/forge';
import 'node-forge/lib/aes';
import 'node-forge/lib/pem';
import 'node-forge/lib/rsa';
import { environment } from '../../core/config/environment';

export interface DecryptedText {
  /** Each byte as its hexadecimal value: the bank sends a byte for each digit. */
  decryptedMessage: string;
  successfulDecryption: boolean;
}

const ivLength = 16;

/** The types of the library leave out that a caller may take care of the padding. */
interface WithPadding extends cipher.BlockCipher {
  finish(isPaddingRight?: () => boolean): boolean;
}

/**
 * What the bank's card details need and the browser has not: RSA with PKCS #1 v1.5, AES with any padding.
 * Load it with `import()`, when details are revealed.
 */
export const cryptoHelpers = {
  /** Base64 of the text, which only the owner of the key can read. */
  encryptWithRsa(text: string, pemKey: string): string | null {
    if (!text || !pemKey) {
      return null;
    }
    const [{ body }] = forge.pem.decode(pemKey);
    const key = forge.pki.publicKeyFromAsn1(forge.asn1.fromDer(body)) as pki.rsa.PublicKey;
    return forge.util.encode64(key.encrypt(text, 'RSAES-PKCS1-V1_5'));
  },

  encodeBase64MessageForUrl(text: string | null): string | null {
    return text ? text.replaceAll('=', '').replaceAll('+', '-').replaceAll('/', '_') : null;
  },

  /** The last byte says how many are padding; the bank's padding keeps to no other rule. */
  decryptWithAesCBC(
    ciphertextBase64: string | undefined,
    keyText: string,
    iv = environment.cardDetailsIv,
  ): DecryptedText | null {
    if (!ciphertextBase64 || !keyText) {
      return null;
    }
    const decipher: WithPadding = forge.cipher.createDecipher('AES-CBC', keyText);
    decipher.start({ iv: iv.slice(0, ivLength) });
    decipher.update(forge.util.createBuffer(forge.util.decode64(ciphertextBase64)));
    const successfulDecryption = decipher.finish(() => true);
    const bytes = [...decipher.output.getBytes()].map((sign) => sign.charCodeAt(0));
    const padding = (bytes.at(-1) ?? 0) % (bytes.length || 1);
    return {
      decryptedMessage: bytes
        .slice(0, bytes.length - padding)
        .map((byte) => byte.toString(16))
        .join(''),
      successfulDecryption,
    };
  },
};
