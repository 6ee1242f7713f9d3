// Walks a main road again and again, and each time one of its requests fails in another way. Whatever happens,
// the customer must find a way on, and nothing may happen twice. It runs on the build of the journeys:
//
//     node_modules/.bin/node e2e/failures.ts pay
//     node_modules/.bin/node e2e/failures.ts join "POST .* lost"    # only these failures, by a regular expression
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { useApp } from './app.ts';
import * as joining from './joining.ts';
import { button, heading, logIn, openTab, tap } from './log-in.ts';
import {
  connectBank,
  endLogIn,
  lockCard,
  nameNewSavingsAccount,
  openSplit,
  paySaved,
  splitPay,
  transferTen,
} from './roads.ts';

/**
 * One way through the app, cut in two so that a failure can be armed between the halves.
 */
interface Road {
  /** To where the road begins. Nothing fails on the way. */
  begin: () => Promise<Page>;
  /**
   * Ends by waiting for something that is only there when all went well. If it rejects, the
   * customer got stuck, and the run prints "Stopped" in place of "Arrived".
   */
  walk: (page: Page) => Promise<void>;
}

const app = useApp();

async function openHome(): Promise<Page> {
  const page = await app.open();
  await logIn(page);
  return page;
}

async function openAccounts(): Promise<Page> {
  const page = await openHome();
  await openTab(page, 'Accounts');
  return page;
}

/**
 * The keys are what is typed on the command line, and an unknown one is answered with the list of
 * them.
 */
const roads: Record<string, Road> = {
  'log-in': { begin: () => app.open(), walk: logIn },
  pay: {
    begin: openHome,
    async walk(page) {
      await paySaved(page, 'Priya');
      await button(page, 'Send money').click();
      await page.getByText('Receipt no.').waitFor();
      await button(page, 'Close').click();
    },
  },
  transfer: {
    begin: openHome,
    async walk(page) {
      await transferTen(page);
      await button(page, 'Transfer money').click();
      await page.getByText('Receipt no.').waitFor();
      await button(page, 'Close').click();
    },
  },
  'lock-card': {
    begin: openHome,
    async walk(page) {
      await openTab(page, 'Cards');
      await lockCard(page);
    },
  },
  'open-account': {
    begin: openAccounts,
    async walk(page) {
      await nameNewSavingsAccount(page);
      await button(page, 'Open account').click();
      await button(page, 'Yes, set up').waitFor();
    },
  },
  split: {
    begin: openAccounts,
    async walk(page) {
      await openSplit(page);
      await button(page, 'Skip').click();
      await splitPay(page, '500');
      await page.getByText('Income split').waitFor();
    },
  },
  'connect-bank': {
    begin: openHome,
    async walk(page) {
      await connectBank(page);
      await page.getByText('Westpac', { exact: true }).last().click();
      await endLogIn(page, 'Log in');
      await page.getByText('Accounts connected').waitFor();
      await button(page, 'OK').click();
      await button(page, 'Manage Westpac accounts').waitFor();
    },
  },
  join: {
    begin: () => joining.openOnPhone(app.open),
    async walk(page) {
      await joining.signUp(page);
      await joining.enterCode(page);
      await tap(page, 'Enable passkey');
      await tap(page, 'Skip');
      await tap(page, 'Next, your name');
      await joining.sayWho(page);
      await joining.showLicence(page);
      await joining.answerQuestions(page);
      await tap(page, 'Next');
      await tap(page, 'Remind me later');
      await joining.shown(page, 'Your accounts are ready!').waitFor();
      await tap(page, 'Next');
      await tap(page, 'Remind me later');
      await tap(page, 'Remind me later');
      await tap(page, "Great! Let's go");
      await heading(page, 'Total savings').waitFor();
    },
  },
};

/**
 * Each key ends the title of a run, and each value is handed to the bank along with path and
 * method. The wording counts: the filter from the command line is matched against it, and the rule
 * that skips lost answers to a GET looks for a title ending in "lost".
 */
const ways = {
  'breaks down': { status: 500 },
  'is refused': { code: 'SANDBOX' },
  'never arrives': { lost: 'request' },
  'is done, and the answer lost': { lost: 'reply' },
  'finds the session ended': { expired: true },
};

/**
 * The order in this list means nothing. A locator returns its matches in the order of the
 * document, so last() is the layer that was added furthest down, which is taken for the top one.
 */
const layers =
  'ion-modal, ion-popover, ion-alert, ion-action-sheet, .ion-page:not(.ion-page-hidden)';
const waiting = 'zt-loading-spinner, zt-skeleton, ion-loading, [aria-busy="true"]';

/** What lies on top when nothing loads any more. It must say something and offer a way on. */
async function readScreen(page: Page): Promise<string> {
  // What stands in the frame is not the app's, so it is neither read nor judged.
  if (await page.locator('iframe').filter({ visible: true }).count()) {
    return 'the page of another company';
  }
  for (const mark of await page.locator(waiting).filter({ visible: true }).all()) {
    // Has a limit of its own, as the page's is down to 6 seconds when this runs after a walk.
    await mark.waitFor({ state: 'hidden', timeout: 30_000 });
  }
  const top = page.locator(layers).filter({ visible: true }).last();
  // Some messages have no button, and go by themselves.
  const wayOn = top.locator('button:enabled, a[href], [role="button"]').filter({ visible: true });
  // This is the check that the customer finds a way on: it throws, and so fails the run, when no
  // button or link can be used within 15 seconds.
  await wayOn.first().waitFor({ timeout: 15_000 });
  const text = (await top.innerText()).replace(/\s+/g, ' ').trim();
  assert.ok(text, `an empty page: ${page.url()}`);
  return text.slice(0, 160);
}

/** As an impatient customer, who closes the message and taps the same button once more. */
async function insist(page: Page): Promise<void> {
  // Fetched before any message is closed, since the tap on OK would itself become the last one. A
  // handle keeps the element, where plain evaluate would only bring back a copy of its data.
  const tapped = await page.evaluateHandle(
    () => (window as { lastTapped?: HTMLElement }).lastTapped,
  );
  for (const name of ['OK', 'Retry', 'Try again']) {
    const answer = button(page, name).filter({ visible: true }).last();
    // Counting does not wait, so a button that isn't there costs no time.
    if (await answer.count()) {
      await answer.click();
      await page.waitForTimeout(500);
    }
  }
  const again = tapped.asElement();
  // The handle holds no element when nothing was tapped, and an element that has left the document
  // does not count as visible. In both cases there is nothing to repeat.
  if (again && (await again.isVisible())) {
    await again.click({ timeout: 2000 }).catch(() => undefined); // something else lies over it
    await page.waitForTimeout(1000);
  }
}

const [name, only = ''] = process.argv.slice(2);
const road = roads[name];
if (!road) {
  throw new Error(`Which road? ${Object.keys(roads).join(', ')}`);
}

/**
 * Waits until the network is quiet, so that a failure armed next hits a request of the walk and
 * not a late one of the opening. The listener runs in the capture phase, before the button's own,
 * and so sees taps whose handlers stop the event. A tap on an icon counts for the button around
 * it. A full load of the page would take the listener away.
 */
async function begin(): Promise<Page> {
  const page = await road.begin();
  await page.waitForLoadState('networkidle');
  await page.evaluate(`addEventListener('click', ({ target }) => {
    window.lastTapped = target.closest('button, a') ?? window.lastTapped;
  }, true)`);
  return page;
}

// The first run goes without failures and records which requests the road makes and what the bank
// has on its books afterwards. The loops below draw their runs from that, so it must be awaited
// first; if it breaks off early, there are no requests to fail and no further runs.
void test(name, async (t) => {
  let requests: string[] = [];
  let books: Record<string, number> = {};

  await t.test('nothing fails', async () => {
    const page = await begin();
    // Requests up to here belong to the beginning and are cut off. Of equal ones a single entry is
    // kept, since one failure per kind is tried.
    const asked = (await app.requests()).length;
    await road.walk(page);
    await page.waitForLoadState('networkidle');
    requests = [...new Set((await app.requests()).slice(asked))];
    books = await app.books();
    console.log(requests.join('\n'));
  });

  for (const request of requests) {
    const [method, address] = request.split(' ');
    // Ids may differ from run to run, so each becomes a star: 8 hex digits, a dash and 27 more
    // characters make up the 36 of a UUID.
    const path = address.replace(/[\da-f]{8}-[\da-f-]{27}/g, '*');
    for (const [way, failure] of Object.entries(ways)) {
      const title = `${method} ${path} ${way}`;
      // The lost answer to a question is the same as one that never arrives.
      if (!title.match(only) || title.match(/^GET .* lost$/)) {
        continue;
      }
      await t.test(title, async () => {
        app.expectErrors(/Failed to load resource/);
        const page = await begin();
        // Armed after begin and before walk, so it waits for the first request of the walk with
        // this path and method.
        await app.tellBank('next', { path, method, ...failure });
        // Lowered only now, so that the beginning keeps its usual patience while a walk that is
        // stuck gives up soon.
        page.setDefaultTimeout(6000);
        // Getting stuck does not fail the run by itself, so both outcomes become a plain value.
        // What counts is the screen the customer is left with.
        const arrived = await road.walk(page).then(
          () => true,
          () => false,
        );
        console.log(arrived ? 'Arrived:' : 'Stopped:', await readScreen(page));
        if (!arrived) {
          await insist(page);
          console.log('Went on:', await readScreen(page));
        }
        // Comes after the repeated tap, which is what could do a thing twice. Less than in the
        // good run is fine: where that one booked 1, both 0 and 1 pass and 2 fails. A kind of
        // entry the good run did not have fails too, as no number is <= undefined.
        for (const [what, count] of Object.entries(await app.books())) {
          assert.ok(count <= books[what], `${what}: ${count} in place of ${books[what]}`);
        }
      });
    }
  }
});
