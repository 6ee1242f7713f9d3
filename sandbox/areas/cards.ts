/*
 * Shows a customer's cards and lets them be activated, locked, replaced and added to a wallet. To
 * see a full number, the app fetches the public key, encrypts a passphrase with it and sends that
 * along; the server opens the passphrase and encrypts the number and the CCV with it. Handlers
 * find a card among those of the caller and store a change by putting a new `card` object into its
 * record. A lost or stolen card stays in the list, but its PIN and lock can no longer be changed.
 */
import { Hono } from 'hono';
import { constants, createCipheriv, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { environment } from '../../src/app/core/config/environment.ts';
import type { CardControl } from '../../src/app/data/cards/card.ts';
import { cardRecord } from '../data/cards.ts';
import type { CardRecord } from '../data/cards.ts';
import type { Customer } from '../data/customers.ts';
import { fail, refuse } from '../replies.ts';
import type { BankContext, BankEnv } from '../state.ts';

const keyIdentifier = 'sandbox-key-1';
/**
 * Made anew each time the module loads, though `keyIdentifier` stays the same: after a restart the
 * app has to fetch the public key again before it encrypts a passphrase.
 */
const keys = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});

export function cards(): Hono<BankEnv> {
  /** Of a card of the caller; any other id is answered with 404. */
  const withCard =
    (carryOut: (c: BankContext, record: CardRecord) => Response | Promise<Response>) =>
    (c: BankContext) => {
      const record = findCard(c.var.customer, c.req.param('cardId'));
      return record ? carryOut(c, record) : fail(c, 404, 'No such card.');
    };

  return new Hono<BankEnv>()
    .get('/cards', (c) =>
      c.json({
        cards: c.var.customer.cards.map(({ card }) => card),
        cardReplacements: c.var.customer.cardReplacements,
      }),
    )
    .get('/card/publicKey', (c) => c.json({ key: keys.publicKey, keyIdentifier }))
    .get(
      '/card/:cardId/details',
      withCard((c, { card, number, ccv }) => {
        const passphrase = openPassphrase(c.req.query('encryptedPassphrase'));
        if (!passphrase || c.req.query('keyIdentifier') !== keyIdentifier) {
          return fail(c, 400, 'The passphrase cannot be read.');
        }
        // Looked at only after the passphrase, so a locked card with an unreadable passphrase gets
        // the 400 and not this refusal.
        if (card.locked) {
          return refuse(c, 'CARD-LOCKED', 'This card is locked.');
        }
        return c.json({
          cardHolderName: card.nameOnCard,
          encryptedCardNumber: encryptDigits(number, passphrase),
          encryptedCvv2: encryptDigits(ccv, passphrase),
          expiryDate: card.expiryDate,
        });
      }),
    )
    .post('/card/number/verify', async (c) => {
      const { cardId, cardLastFourDigits } = await c.req.json<Record<string, string>>();
      const record = findCard(c.var.customer, cardId);
      return record
        ? c.json({ result: record.number.endsWith(cardLastFourDigits) ? 'valid' : 'invalid' })
        : fail(c, 404, 'No such card.');
    })
    .put('/card/activate', async (c) => {
      const { cardId, pin } = await c.req.json<Record<string, string>>();
      const record = findCard(c.var.customer, cardId);
      if (!record) {
        return fail(c, 404, 'No such card.');
      }
      // A card is activated once: 'inactive' becomes 'normal' below, and no route leads back.
      // Cancelled cards are refused here too.
      if (record.card.cardStatus !== 'inactive') {
        return refuse(c, 'CARD-INCORRECT_STATUS', "This card can't be activated.");
      }
      // From here on the card can also be replaced; `request-replacement` asks for this mark.
      record.card = { ...record.card, cardStatus: 'normal', isEligibleForReplacement: true };
      record.pin = pin;
      return c.body(null, 204);
    })
    .post('/card/pin/validate', async (c) => {
      const { pin } = await c.req.json<{ pin: string }>();
      // Only tells the app whether the PIN will do; nothing is stored. A PIN is kept by the routes
      // that activate a card or change its PIN.
      return isBirthDate(pin, c.var.customer.details.dateOfBirth)
        ? refuse(c, 'CARD-PIN_IS_BIRTH_DATE', "Your PIN can't be your date of birth.")
        : c.json({ isDob: false });
    })
    .put('/card/pin', async (c) => {
      const { cardId, pin } = await c.req.json<Record<string, string>>();
      const record = findCard(c.var.customer, cardId);
      if (!record) {
        return fail(c, 404, 'No such card.');
      }
      if (isCancelled(record)) {
        return refuseCancelled(c);
      }
      record.pin = pin;
      return c.body(null, 204);
    })
    .put(
      '/card/:cardId/lock',
      withCard(async (c, record) => {
        if (isCancelled(record)) {
          return refuseCancelled(c);
        }
        const { lock } = await c.req.json<{ lock: boolean }>();
        // The lock sets each control to its own value: with `lock` true all become enabled, with
        // false all disabled, whatever was chosen for them one by one before.
        const cardControls = record.card.cardControls?.map(({ id }) => ({ id, enabled: lock }));
        record.card = { ...record.card, locked: lock, cardControls };
        return c.body(null, 204);
      }),
    )
    .post(
      '/card/:cardId/request-replacement',
      withCard(async (c, record) => {
        const { reason, fraudSuspected } = await c.req.json<{
          reason: 'LOST' | 'STOLEN' | 'DAMAGED';
          fraudSuspected?: boolean;
        }>();
        // `replace` clears this mark, so a second request for the same card is refused.
        if (!record.card.isEligibleForReplacement) {
          return refuse(c, 'CARD-NOT_REPLACEABLE', "This card can't be replaced now.");
        }
        replace(c.var.customer, record, reason, fraudSuspected);
        return c.body(null, 204);
      }),
    )
    .get(
      '/card/:cardId/card-controls',
      withCard((c, { card }) => c.json({ controls: card.cardControls })),
    )
    .post(
      '/card/:cardId/card-controls',
      withCard(async (c, record) => {
        const { controls } = await c.req.json<{ controls: CardControl[] }>();
        // Goes by the controls that the card has: one that isn't sent stays as it was, and one
        // that the card lacks is ignored. The reply holds the result, not what was sent.
        const cardControls = record.card.cardControls?.map(
          (held) => controls.find(({ id }) => id === held.id) ?? held,
        );
        record.card = { ...record.card, cardControls };
        return c.json({ controls: cardControls });
      }),
    )
    .get(
      '/card/:cardId/provision/token',
      withCard((c, { wallets }) => c.json(wallets)),
    )
    .post('/card/google-pay', async (c) => {
      const { cardId } = await c.req.json<{ cardId: string }>();
      const record = findCard(c.var.customer, cardId);
      const address = c.var.customer.details.addresses[0];
      // Does nothing for an unknown card, which gets the 404 below. For a known one,
      // `provision/token` lists the new entry from now on.
      record?.wallets.push({ wallet: 'GOOGLE_PAY', schemeTokenReferenceId: `token-${cardId}` });
      return record
        ? c.json({
            opc: { opcCipherText: Buffer.from(`card for ${cardId}`).toString('base64') },
            cardHolderAddress: {
              address1: `${address.streetNumber} ${address.streetName} ${address.streetType}`,
              suburb: address.suburb,
              state: address.state,
              postcode: address.postcode,
              country: 'AU',
              name: record.card.nameOnCard,
              mobilePhoneNumber: c.var.customer.details.mobileNumber,
            },
          })
        : fail(c, 404, 'No such card.');
    });
}

const findCard = ({ cards }: Customer, id?: string) => cards.find(({ card }) => card.cardId === id);

const isCancelled = ({ card }: CardRecord) => ['lost', 'stolen'].includes(card.cardStatus);
const refuseCancelled = (c: BankContext) =>
  refuse(c, 'CARD-INCORRECT_STATUS', 'This card is cancelled.');

/**
 * A lost or stolen card ends at once and gets an inactive successor. A damaged one is used on: its
 * successor is the same card, which is only to be produced again.
 */
function replace(
  customer: Customer,
  record: CardRecord,
  reason: 'LOST' | 'STOLEN' | 'DAMAGED',
  fraudSuspected?: boolean,
): void {
  const dateLodged = new Date().toISOString();
  // Put first, so that the newest replacement leads the list. A damaged card is entered too,
  // because the early return comes only afterwards.
  customer.cardReplacements.unshift({
    prevCardId: record.card.cardId,
    status: 'COMPLETED',
    reason,
    fraudSuspected,
    dateLodged,
  });
  // A copy, so that the status set below doesn't reach anyone who still holds the former `card`
  // object.
  record.card = { ...record.card, isEligibleForReplacement: false };
  if (reason === 'DAMAGED') {
    return;
  }
  record.card.cardStatus = reason === 'LOST' ? 'lost' : 'stolen';
  // The successor belongs to the first of the customer's accounts that the card is linked to. If
  // there is none, the old card still ends, but no new one is made.
  const account = customer.accounts.find(({ id }) => record.card.accountIds.includes(id));
  if (account) {
    // 4242 is followed by 4243.
    const digits = String(Number(record.number.slice(-4)) + 1).padStart(4, '0');
    // The padding keeps four digits where the number starts with zeros: 0041 counts as 41, becomes
    // 42 and is written 0042. The new card goes to the end of the list in the state that
    // `/card/activate` asks for.
    customer.cards.push(
      cardRecord(digits, '', record.card.nameOnCard ?? '', account, 'inactive', {
        lastProductionDate: dateLodged,
      }),
    );
  }
}

/** In any order in which people type it: 1704, 0417, 1992, 9204. */
function isBirthDate(pin: string, dateOfBirth: string): boolean {
  // For 1992-04-17 the parts are 17, 04 and 92. Each is joined to the other two, which gives 1704,
  // 1792, 0417, 0492, 9217 and 9204; the full year, 1992, is added on its own.
  const [year, month, day] = dateOfBirth.split('-');
  const parts = [day, month, year.slice(2)];
  const pairs = parts.flatMap((a) => parts.filter((b) => b !== a).map((b) => a + b));
  return [year, ...pairs].includes(pin);
}

/** The text that the app encrypted for this bank. */
function openPassphrase(encrypted = ''): string | undefined {
  try {
    // Expects base64url, encrypted with the public key that `/card/publicKey` gives out. If
    // decryption throws, the caller gets `undefined` and can answer with 400 instead of failing.
    return privateDecrypt(
      { key: keys.privateKey, padding: constants.RSA_PKCS1_PADDING },
      Buffer.from(encrypted, 'base64url'),
    ).toString();
  } catch {
    return undefined;
  }
}

/** A byte for each digit. */
function encryptDigits(digits: string, passphrase: string): string {
  // AES-256 takes a key of 32 bytes, so the passphrase has to be exactly that long, or this
  // throws. CBC starts from a block of 16 bytes, hence the slice.
  const cipher = createCipheriv('aes-256-cbc', passphrase, environment.cardDetailsIv.slice(0, 16));
  // 4242 becomes the bytes 4, 2, 4, 2 and not the codes of the characters, so the reader has to
  // turn bytes back into digits. With the cipher's padding, 16 digits grow to 32 bytes, while a
  // CCV of 3 fills one block of 16.
  const bytes = Buffer.from([...digits].map(Number));
  return Buffer.concat([cipher.update(bytes), cipher.final()]).toString('base64');
}
