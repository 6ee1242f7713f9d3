/*
 * Serves what customers read and change about themselves and, as a separate app, a search of known
 * addresses. The customer's routes work on the object in c.var.customer, which must be set before
 * a handler runs. They change that object in place, so a later read of the details or preferences
 * gives back what was last put.
 */
import { Hono } from 'hono';
import { addressNotFoundCode } from '../../src/app/data/addresses/addresses.ts';
import { addresses } from '../data/addresses.ts';
import type { CustomerAddress } from '../data/customers.ts';
import type { Bank, BankEnv } from '../state.ts';
import { sendSecurityCode } from '../step-up.ts';
import { payIdsOf } from './pay-id.ts';

interface ChosenAddress extends CustomerAddress {
  poBoxNumber?: string;
  unitNumber?: string;
}

interface EmailUpdate {
  email: string;
  deregisterPayId?: boolean;
}

/** Who the customer is, and how the customer likes the app. */
export function customer(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/customer-details', (c) => c.json(c.var.customer.details))
    .put('/residential-address', async (c) => {
      const address = toAddress(await c.req.json<ChosenAddress>());
      const { details } = c.var.customer;
      // Drops the stored address of the same type before the new one is added, so a customer keeps
      // one address per type and the newest stands last.
      const others = details.addresses.filter(
        ({ addressType }) => addressType !== address.addressType,
      );
      details.addresses = [...others, address];
      return c.body(null, 204);
    })
    .put('/email', async (c) => {
      const { email, deregisterPayId } = await c.req.json<EmailUpdate>();
      const { details } = c.var.customer;
      if (deregisterPayId) {
        // The PayID is filed under the old email, so it must go before the next step overwrites
        // details.email.
        payIdsOf(c.var.customer).delete(details.email);
      }
      Object.assign(details, { email, emailVerified: false });
      return c.body(null, 204);
    })
    .get('/generate-verification-email', (c) => c.body(null, 204))
    .post('/profanity', async (c) => {
      const { text } = await c.req.json<{ text?: string }>();
      // The word boundary matches the beginning of a word in any case: "Darned" is profane,
      // "goddarn" is not. A missing text counts as empty and passes.
      return c.json({ isProfane: /\bdarn/i.test(text ?? '') });
    })
    .put('/tax-residency', (c) => {
      c.var.customer.details.fatcaCrsProvided = true;
      return c.body(null, 204);
    })
    .get('/customer-preferences', (c) => c.json(c.var.customer.preferences))
    .put('/customer-preferences', async (c) => {
      c.var.customer.preferences = await c.req.json<object>();
      return c.body(null, 204);
    })
    .get('/chat/hash', (c) => {
      const { chatHmac, userId } = c.var.customer.details;
      return c.json({ ios: `ios-${chatHmac}`, android: chatHmac, userId });
    })
    .post('/otp/generate', async (c) => {
      const { action } = await c.req.json<{ action: string }>();
      return c.json({ otpUuid: sendSecurityCode(bank, action).otpUuid });
    });
}

/**
 * Folds the two separate number fields into one pair: unitNumber '5' becomes flatOrBoxType 'Unit'
 * and flatOrBoxNumber '5'. If both are given the unit wins, because it is spread last; an empty
 * one adds nothing.
 */
function toAddress({ poBoxNumber, unitNumber, ...address }: ChosenAddress) {
  return {
    ...address,
    addressString: undefined,
    addressFormat: 'AUS',
    ...(poBoxNumber && { flatOrBoxType: 'PO BOX', flatOrBoxNumber: poBoxNumber }),
    ...(unitNumber && { flatOrBoxType: 'Unit', flatOrBoxNumber: unitNumber }),
  };
}

/** The register of addresses; sign-up asks it too. */
export function addressRegister(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/address/search', (c) => {
      // Every word must occur somewhere in the address, in any order. An empty query becomes one
      // empty word, which all texts contain, so the first ten addresses come back.
      const words = (c.req.query('query') ?? '').toLowerCase().split(/[\s,]+/);
      const found = addresses.filter(({ text }) =>
        words.every((word) => text.toLowerCase().includes(word)),
      );
      return c.json({ result: found.slice(0, 10).map(({ text }) => text) });
    })
    .get('/address/validate', (c) => {
      // Unlike the search, this wants the whole text, apart from upper and lower case. An unknown
      // address is still answered with 200, and the code in resultInts tells the app.
      const asked = c.req.query('address')?.toLowerCase();
      const found = addresses.find(({ text }) => text.toLowerCase() === asked);
      return c.json(found?.record ?? { resultInts: [addressNotFoundCode] });
    });
}
