/*
 * Plays a log-in at another bank, from the opening of the frame to the linked accounts. The script
 * puts the page in a frame and, once it has loaded, posts it the token and the parameters. A
 * button of the page first sends its ending to the server, if it has one, and then tells the
 * script the exit, which goes to the app's `onExit`. The server finds the customer by the token
 * alone and changes that customer's `externalBanks`, which the accounts routes list.
 */
import { Hono } from 'hono';
import { randomInt } from 'node:crypto';
import { externalAccount, externalBank } from '../data/accounts.ts';
import { fail } from '../replies.ts';
import type { Bank } from '../state.ts';
import { banks } from './external-banks.ts';

/**
 * The company that logs in at other banks for customers: the script that the deployment ships in the true
 * app, and the page that it opens in a frame, with a button for each way in which a log-in can end.
 */
export function aggregator(bank: Bank): Hono {
  return new Hono()
    .get('/aggregator/widget.js', (c) => c.body(script, 200, { 'content-type': 'text/javascript' }))
    .get('/aggregator', (c) => c.html(page))
    .post('/aggregator/:ending', async (c) => {
      const { token, params } = await c.req.json<{ token: string; params: Params }>();
      // Customers without a token are passed over first; otherwise the text `Bearer undefined`
      // would match them.
      const customer = bank.customers.find(
        ({ aggregatorToken }) => aggregatorToken && token === `Bearer ${aggregatorToken}`,
      );
      if (!customer) {
        return fail(c, 401, 'Whose accounts?');
      }
      customer.aggregatorToken = undefined; // it opens the widget once
      if (params.flow === 'edit') {
        // Editing puts a new record in the place of the old one, with the same id, name and
        // accounts; the ending in the path plays no part.
        const id = String(params.providerAccountId);
        customer.externalBanks = customer.externalBanks.map((known) =>
          known.externalInfo.externalId === id
            ? externalBank(id, known.providerId, known.shortBankName, known.accounts)
            : known,
        );
      } else {
        const id = String(params.providerId);
        const name = banks.find((other) => other.id === id)?.fullName ?? 'Test bank';
        const ending = c.req.param('ending');
        // 'empty' links a bank without accounts, and 'stuck' one whose accounts are there but
        // whose status says that it is still in progress. Any other ending links two accounts and
        // passes no status.
        customer.externalBanks.push(
          externalBank(
            String(randomInt(10_490_000, 10_500_000)),
            id,
            name,
            ending === 'empty' ? [] : newAccounts(),
            ending === 'stuck' ? 'FI_UPDATE_IN_PROGRESS_PARTIAL_SUCCESS' : undefined,
          ),
        );
      }
      return c.body(null, 204);
    });
}

interface Params {
  flow: 'add' | 'edit';
  providerId?: number;
  providerAccountId?: number;
}

function newAccounts() {
  // The upper bound of `randomInt` is exclusive; from the lowest to the highest, the number has
  // eight digits.
  const number = () => String(randomInt(10_000_000, 99_999_999));
  return [
    externalAccount('TRANSACTION', 'Daily account', number(), { available: 812.4, current: 812.4 }),
    externalAccount('SAVINGS', 'Holiday savings', number(), { available: 2050, current: 2050 }),
  ];
}

/**
 * Runs in the app's page. `end` holds the `onExit` of the log-in that is open and is dropped after
 * one call or on `close`, so that a late message calls nothing. The token is posted on load,
 * because before that the page in the frame has no listener for it.
 */
const script = `
let end;
addEventListener('message', ({ data, origin }) => {
  if (origin === location.origin && data?.fastlinkExit) {
    end?.(data.fastlinkExit);
    end = undefined;
  }
});
window.fastlink = {
  open({ fastLinkURL, jwtToken, params, onExit }, containerId) {
    const frame = document.createElement('iframe');
    frame.title = 'Log in to your bank';
    frame.src = fastLinkURL;
    frame.onload = () =>
      frame.contentWindow.postMessage({ token: jwtToken, params }, location.origin);
    document.getElementById(containerId).replaceChildren(frame);
    end = onExit;
  },
  close() {
    end = undefined;
    document.getElementById('container-fastlink')?.replaceChildren();
  },
};
`;

const site = (status: string) => ({ sites: [{ status }] });

/** What the button says, what the app is told, and what becomes of the accounts. */
const buttons = [
  ['Log in', site('SUCCESS'), 'connected'],
  ['Log in, but nothing ever arrives', site('IN_PROGRESS'), 'stuck'],
  ['Log in without accounts', site('PARTIAL_SUCCESS'), 'empty'],
  ['Log in, then close', { status: 'USER_CLOSE_ACTION' }, 'connected'],
  ['Wrong password', site('FAILED')],
  ['More questions', site('USER_INPUT_REQUIRED')],
  ['Close', { status: 'USER_CLOSE_ACTION' }],
];

/**
 * The server's answer is awaited before the exit is posted, so the accounts are already linked
 * when the app hears of it. A button without an ending skips the request: 'Wrong password' changes
 * no accounts and leaves the token unused.
 */
const page = `<!doctype html>
<html lang="en-AU">
  <meta name="viewport" content="width=device-width" />
  <title>Log in to your bank</title>
  <style>
    body { margin: 0; padding: 24px; background: #f5f5f5; font: 16px/1.5 sans-serif }
    button { display: block; width: 100%; min-height: 48px; margin-top: 12px; font: inherit }
  </style>
  <h1>Log in to your bank</h1>
  <p>The sandbox plays the company that connects accounts: choose how it ends.</p>
  <main></main>
  <script>
    onmessage = ({ data: request }) => {
      for (const [label, exit, ending] of ${JSON.stringify(buttons)}) {
        const button = document.createElement('button');
        button.textContent = label;
        button.onclick = async () => {
          if (ending) {
            const body = JSON.stringify(request);
            await fetch('/api/_sandbox/aggregator/' + ending, { method: 'POST', body });
          }
          parent.postMessage({ fastlinkExit: exit }, location.origin);
        };
        document.querySelector('main').append(button);
      }
    };
  </script>
</html>`;
