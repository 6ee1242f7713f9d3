/*
 * Plays an identity service that runs in a frame, in two apps that share bank.applications.
 * Starting a session stores the person on the application and answers with the address of the
 * page. A button there posts the outcome to the second app, which writes it to the same identity,
 * and then sends an event to the parent window. Afterwards the app can ask for the last status and
 * the person. The page's addresses begin with /api/_sandbox, so the second app has to be mounted
 * there.
 */
import { Hono } from 'hono';
import { fail } from '../replies.ts';
import { requireToken } from '../sessions.ts';
import type { Bank, BankEnv } from '../state.ts';

interface SessionRequest {
  applicationId?: string;
  type?: string;
  consents?: object[];
  title?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  otherNames?: string[];
  dateOfBirth?: string;
  gender?: string;
  addresses?: { addressType?: string; postcode?: string }[];
}

/** The service that checks identities in a page of its own. It is not the app's back end and wants a token only. */
export function identityService(bank: Bank): Hono<BankEnv> {
  const find = (id?: string) => bank.applications.find((application) => application.id === id);

  // The token check is registered ahead of the routes, because Hono runs handlers in the order of
  // registration.
  return new Hono<BankEnv>()
    .use('/onboarding/idv/*', requireToken(bank))
    .post('/onboarding/idv/session/start', async (c) => {
      const { applicationId, type, consents, title, ...person } =
        await c.req.json<SessionRequest>();
      // Takes the names out, since otherNames is stored as additionalNames. What is left in rest
      // is the date of birth, the gender and the addresses.
      const { firstName, middleName, lastName, otherNames, ...rest } = person;
      const application = find(applicationId);
      // The middle name may be empty but has to be sent; the others must have a value.
      const complete =
        firstName && lastName && middleName !== undefined && rest.dateOfBirth && rest.gender;
      // Exactly two addresses with a postcode are required. Others are ignored in the count, but
      // the stored person keeps the list as it was sent.
      const addresses = person.addresses?.filter(({ postcode }) => postcode);
      if (!application || !complete || addresses?.length !== 2 || !type || !consents || !title) {
        return fail(c, 400, 'Who is it?');
      }
      // A passed check stays passed: no new page opens and the stored person isn't replaced.
      if (application.identity?.lastStatus === 'PASS') {
        return c.json({ status: 'PASS' });
      }
      // Replaces the whole identity, so a failed status or a citizenship from an earlier session
      // is gone.
      application.identity = {
        lastStatus: 'RESUMABLE',
        person: { firstName, middleName, lastName, additionalNames: otherNames, ...rest },
      };
      const redirectUrl = `/api/_sandbox/identity-check?application=${application.id}`;
      return c.json({ status: 'ACTIVE', urlData: { redirectUrl } });
    })
    .post('/onboarding/idv/session/end', async (c) =>
      find((await c.req.json<SessionRequest>()).applicationId)
        ? c.json({})
        : fail(c, 404, 'No such application.'),
    )
    .get('/onboarding/idv/:type/:id', (c) => {
      const application = find(c.req.param('id'));
      if (!application) {
        return fail(c, 404, 'No such application.');
      }
      // An application whose session never started has no identity yet and reads as NOT_ATTEMPTED
      // with an empty idvDetail.
      const { lastStatus = 'NOT_ATTEMPTED', person } = application.identity ?? {};
      return c.json({ lastStatus, idvDetail: person ? [person] : [] });
    });
}

/** What the customer sees in the frame: a button for each thing that the true page can tell the app. */
export function identityCheckPage(bank: Bank): Hono {
  return new Hono()
    .get('/identity-check', (c) => c.html(page))
    .post('/identity-check/:id/:status', (c) => {
      // The identity comes into being when a session starts, so an application without a session
      // gets 404 too.
      const identity = bank.applications.find(({ id }) => id === c.req.param('id'))?.identity;
      if (!identity) {
        return fail(c, 404, 'No such application.');
      }
      identity.lastStatus = c.req.param('status');
      // Without the query this becomes undefined, which clears the citizenship of an earlier
      // choice.
      identity.citizenship = c.req.query('citizenship');
      return c.body(null, 204);
    });
}

const redirect = (eventName: string) => ({ type: 'PAGE_REDIRECT', eventName });

/**
 * Label, event name, event data and the end of the path to post to. 'PASS?citizenship=NZL'
 * therefore stores the status PASS and the citizenship NZL. Buttons without a fourth entry only
 * send their event and leave the stored status alone.
 */
const buttons = [
  ['Pass', 'COMPLETE', { idvResult: 'GREEN', status: 'SUCCESS' }, 'PASS'],
  [
    'Pass with a passport of New Zealand',
    'COMPLETE',
    { idvResult: 'GREEN', status: 'SUCCESS' },
    'PASS?citizenship=NZL',
  ],
  ['Fail', 'REDIRECT', redirect('id_limit_reached'), 'FAIL'],
  ['Suspected fraud', 'REDIRECT', redirect('unable_to_join_moravel'), 'FAIL'],
  ['Foreign passport', 'REDIRECT', redirect('unable_to_join_foreign_passport'), 'FAIL'],
  ['Registers are down', 'REDIRECT', redirect('dvs_unavailable')],
  ['Call us', 'REDIRECT', { type: 'CALL_US' }],
  ['Open a link', 'REDIRECT', { type: 'EXTERNAL_LINK', url: 'https://www.moravel.example' }],
  ['Error', 'ERROR', { message: 'The page broke down', reason: 'GET_IDV_ERROR' }],
  ['Time-out', 'TIMEOUT'],
];

/**
 * The buttons are written into the script as JSON when the module loads. A click waits until the
 * status is stored before it tells the parent, so an app that asks for the status on that event
 * gets the new one.
 */
const page = `<!doctype html>
<html lang="en-AU">
  <meta name="viewport" content="width=device-width" />
  <title>Identity check</title>
  <style>
    body { margin: 0; padding: 24px; background: #f5f5f5; font: 16px/1.5 sans-serif }
    button { display: block; width: 100%; min-height: 48px; margin-top: 12px; font: inherit }
  </style>
  <h1>Identity check</h1>
  <p>The sandbox plays the service: choose what it finds.</p>
  <main></main>
  <script>
    const application = new URLSearchParams(location.search).get('application');
    const tell = (eventName, eventData) =>
      parent.postMessage({ moravelIdvEvent: { eventName, eventData } }, location.origin);
    for (const [label, eventName, eventData, status] of ${JSON.stringify(buttons)}) {
      const button = document.createElement('button');
      button.textContent = label;
      button.onclick = async () => {
        if (status) {
          await fetch('/api/_sandbox/identity-check/' + application + '/' + status, { method: 'POST' });
        }
        tell(eventName, eventData);
      };
      document.querySelector('main').append(button);
    }
    tell('TRACK', { eventId: 'custom_page_loaded', data: { pageName: 'choice' } });
    tell('LOADED', { pageName: 'choice' });
  </script>
</html>`;
