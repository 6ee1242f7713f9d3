/*
 * Carries an application to join from the first answers to the identity check. A POST stores it in
 * the bank and returns its id, and the other routes use that id to add answers, read them back,
 * list milestones and take over a passed check. The identity is only read here.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import { milestonesOf } from '../applications.ts';
import { fail, refuse } from '../replies.ts';
import { requireToken } from '../sessions.ts';
import type { Bank, BankEnv } from '../state.ts';

/** The answers of people who join, and what they still have to tell. */
export function userDetails(bank: Bank): Hono<BankEnv> {
  const find = (id: string) => bank.applications.find((application) => application.id === id);
  const path = '/onboarding/user-details';

  return new Hono<BankEnv>()
    .use(`${path}/*`, requireToken(bank))
    .use(`${path}/:id/*`, async (c, next) =>
      find(c.req.param('id')) ? next() : refuse(c, 'FEA-433', 'This application has expired.'),
    )
    .post(path, async (c) => {
      const details = await c.req.json<{ consents?: object; email?: string }>();
      if (!details.consents || !details.email) {
        return fail(c, 400, 'Consents and an email address, please.');
      }
      const id = randomUUID();
      bank.applications.push({ id, details, identityTaken: false });
      return c.json({ userDetailId: id });
    })
    .patch(`${path}/:id`, async (c) => {
      // Answers sent again replace the old ones whole, the others stay.
      Object.assign(find(c.req.param('id'))!.details, await c.req.json<object>());
      return c.body(null, 204);
    })
    .get(`${path}/:id/query`, (c) => {
      const { details, identity } = find(c.req.param('id'))!;
      const prefilledCountries = identity?.citizenship && [identity.citizenship];
      // The details come last, so what the person has answered wins over the prefilled
      // citizenship.
      const known: typeof details = {
        ...(prefilledCountries && {
          countriesOfCitizenship: { countries: prefilledCountries, prefilledCountries },
        }),
        ...details,
      };
      // A field that was asked for but has no answer comes back as null.
      const fields = c.req.queries('fields') ?? Object.keys(known);
      return c.json(Object.fromEntries(fields.map((field) => [field, known[field] ?? null])));
    })
    .get(`${path}/:id/onboarding/1/milestones`, (c) =>
      c.json(milestonesOf(find(c.req.param('id'))!)),
    )
    .post(`${path}/:id/onboarding/idv-complete`, (c) => {
      const application = find(c.req.param('id'))!;
      if (application.identity?.lastStatus !== 'PASS') {
        return fail(c, 409, 'The identity check has not been passed.');
      }
      application.identityTaken = true;
      return c.body(null, 204);
    });
}
