/*
 * Sends RoutingService through a real Angular router and compares the address shown with the
 * service's own way back. Some routes have guards that refuse, in part after leading elsewhere
 * themselves; other paths open an empty page. Navigations are awaited one by one where their order
 * matters, and started together where overlapping is what is tested. Where a guard leads
 * elsewhere, address and stack may settle after the first call has answered, so those tests poll
 * for them.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { firstValueFrom, NEVER } from 'rxjs';
import { LoadingManagerService } from './loading-manager.service';
import { PageKey } from './page-key';
import { RoutingService } from './routing.service';
import { WhereaboutsService } from './whereabouts.service';

@Component({ template: '' })
class EmptyPage {}

let routingService: RoutingService;
let router: Router;

/**
 * The page before and the page in front. An undefined first value means that there is nothing to
 * go back to.
 */
function stackUrls(): (string | undefined)[] {
  return [routingService.getPreviousPage()?.url, routingService.getCurrentNavigation()?.url];
}

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideRouter([
        {
          path: 'refused',
          canActivate: [() => false],
          component: EmptyPage,
        },
        {
          path: 'redirecting',
          canActivate: [
            () => {
              // Not awaited, so the guard refuses while '/b' is still on its way.
              void TestBed.inject(RoutingService).navigateForward('/b');
              return false;
            },
          ],
          component: EmptyPage,
        },
        {
          path: 'introduced',
          canActivate: [
            async () => {
              const routing = TestBed.inject(RoutingService);
              // Awaited, unlike in the guard above: this one refuses only after the other page's
              // navigation has ended.
              await routing.navigateForward('/introduction');
              return false;
            },
          ],
          component: EmptyPage,
        },
        {
          path: 'without-data',
          canActivate: [
            async () => {
              const routing = TestBed.inject(RoutingService);
              routing.removePreviousPages();
              // The step back is asked for while the guard's own page is still being opened.
              await routing.navigateBackward();
              return false;
            },
          ],
          component: EmptyPage,
        },
        { path: '**', component: EmptyPage },
      ]),
    ],
  });
  routingService = TestBed.inject(RoutingService);
  router = TestBed.inject(Router);
});

it('keeps the way back, and each page its state', async () => {
  await routingService.navigateForward('/a', {
    routeAsRoot: true,
    routeOptions: { state: { amount: 0 } },
  });
  await routingService.navigateForward('/b', { routeOptions: { state: { amount: null } } });
  // A stored null counts as a value. The fallback 5 is for a name that the state doesn't hold, as
  // 'payee' shows further down.
  expect(routingService.getCurrentNavigationStateValue('amount', 5)).toBeNull();

  expect(await routingService.navigateBackward()).toBe(true);
  expect(router.url).toBe('/a');
  // Zero is kept too, so a test for truthiness in the lookup would break this.
  expect(routingService.getCurrentNavigationStateValue('amount', 5)).toBe(0);
  expect(routingService.getCurrentNavigationStateValue('payee', 'nobody')).toBe('nobody');
  // Only '/a' is left, so there is no page to return to and the answer is false.
  expect(await routingService.navigateBackward()).toBe(false);
});

it('keeps a page that was opened by two taps only once', async () => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  await routingService.navigateForward('/b', { routeOptions: { state: { id: 1 } } });
  // The second '/b' takes the place of the first: its state is read, and a single step back
  // reaches '/a' instead of '/b' again.
  await routingService.navigateForward('/b', { routeOptions: { state: { id: 2 } } });
  expect(routingService.getCurrentNavigationStateValue('id')).toBe(2);
  await routingService.navigateBackward();
  expect(router.url).toBe('/a');
});

it('shows the new state to guards, and forgets a refused page', async () => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  // Not awaited yet: the next two expectations read the stack as a guard would see it, with the
  // new page already in front.
  const navigation = routingService.navigateForward('/refused', { routeAsRoot: true });
  expect(routingService.getCurrentNavigation()?.url).toBe('/refused');
  expect(routingService.isPageLastVisitedInPreviousNavigationStack('/a')).toBe(true);
  expect(await navigation).toBe(false);
  expect(stackUrls()).toEqual([undefined, '/a']);
});

it('keeps the page that a guard opened in place of its own', async () => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  // False is the answer for '/redirecting' alone; '/b' opens nevertheless.
  expect(await routingService.navigateForward('/redirecting')).toBe(false);
  await vi.waitFor(() => expect(router.url).toBe('/b'));
  // The refused page has dropped out from between the two, so going back from '/b' can't run into
  // its guard again.
  await vi.waitFor(() => expect(stackUrls()).toEqual(['/a', '/b']));
});

it.each([
  ['/refused', '/a'],
  ['/redirecting', '/b'],
])('lets no loading page stand when %s is refused', async (page, shown) => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  // Nothing to load means no outcome to wait for, so the next navigation is not held back.
  await routingService.navigateToLoading();
  await routingService.navigateForward(page);
  await vi.waitFor(() => expect(router.url).toBe(shown));
});

it('returns from the loading page to the page that opened it, with its state', async () => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  await routingService.navigateForward('/b', { routeOptions: { state: { id: 7 } } });
  await routingService.navigateToLoading({ loadingText: 'Just a sec...' });
  // The address carries the page that opened it, encoded so that its slash doesn't split the
  // route: '/b' becomes '%2Fb'.
  expect(router.url).toBe('/loading/%2Fb');
  expect(TestBed.inject(LoadingManagerService).loadingParams?.loadingText).toBe('Just a sec...');
  // The loading page adds no state of its own; what '/b' was given can still be read.
  expect(routingService.getCurrentNavigationStateValue('id')).toBe(7);

  await routingService.navigateBackward();
  expect(router.url).toBe('/b');
  expect(stackUrls()).toEqual(['/a', '/b']);
});

it('leaves a loading page with its outcome or the end of the session, and for nothing else', async () => {
  await routingService.navigateForward('/home/tabs/accounts', { routeAsRoot: true });
  const isStillHere = TestBed.inject(WhereaboutsService).note();
  let answer: (value: boolean) => void = () => undefined;
  // `answer` is replaced only when `load` is called, so the test has to wait for the loading page
  // before it can answer.
  const load = () => new Promise<boolean>((resolve) => (answer = resolve));
  // Kept for later: awaiting it here would never end, as the answer is given further down.
  const outcome = routingService.navigateToLoading({ load });
  await vi.waitFor(() => expect(router.url).toContain('/loading/'));
  // Three ways to lead elsewhere, all of them turned down while the outcome is open.
  const late = [
    routingService.navigateForward('/invitation'),
    routingService.navigateToRoot(),
    routingService.setNavigationStackAndNavigate([{ url: '/a', isRoot: true }]),
  ];
  expect(await Promise.all(late)).toEqual([false, false, false]);
  expect(isStillHere()).toBe(false);
  answer(true);
  await outcome;
  // The loading page is still in front, but its outcome is known, which is enough for the noted
  // place to count again. The receipt then ends that.
  expect(isStillHere()).toBe(true);
  expect(await routingService.navigateForward('/receipt')).toBe(true);
  expect(isStillHere()).toBe(false);

  // This `load` gets no answer, so the outcome stays open while `leaveFor` leads away all the
  // same.
  void routingService.navigateToLoading({ load });
  await vi.waitFor(() => expect(router.url).toContain('/loading/'));
  await routingService.leaveFor('/start', {});
  expect(router.url).toBe('/start');
});

it('gives the result of what the loading page waits for, and rejects for a mistake only', async () => {
  const outcomeOf = async (load: () => Promise<string>) => {
    // Starts from '/a' again, as the round before has left the loading page in front.
    await routingService.navigateForward('/a', { routeAsRoot: true });
    return routingService.navigateToLoading({ load });
  };
  await expect(outcomeOf(async () => 'done')).resolves.toBe('done');
  // Only an Error is thrown on. Any other reason, such as this string, becomes false, and the
  // loading page tells of the failure.
  await expect(outcomeOf(() => Promise.reject('refused'))).resolves.toBe(false);
  await expect(outcomeOf(() => Promise.reject(new Error('mistake')))).rejects.toThrow('mistake');
});

describe('with four pages', () => {
  // Two roots, '/a' and '/c', show that returning to the root means the newest one, not the first.
  beforeEach(() =>
    routingService.setNavigationStackAndNavigate([
      { url: '/a', isRoot: true },
      { url: '/b', isRoot: false },
      { url: '/c', isRoot: true },
      { url: '/d', isRoot: false, navigationOptions: { queryParams: { q: 1 } } },
    ]),
  );

  it('opens the last one', () => expect(router.url).toBe('/d?q=1'));

  // Columns are the title, the way back, the address expected and the pages before and in front.
  // Two steps back at once lead from '/d' past '/c' to '/b', because the second starts from the
  // stack that the first has already changed.
  it.each<[string, () => unknown, string, (string | undefined)[]]>([
    ['the page named', () => routingService.navigateBackToPageInHistory('/b'), '/b', ['/a', '/b']],
    [
      'the fallback when the page is the present one',
      () => routingService.navigateBackToPageInHistory('/d', '/x'),
      '/x',
      [undefined, '/x'],
    ],
    [
      'the root when the page is unknown',
      () => routingService.navigateBackToPageInHistory('/x'),
      '/c',
      [undefined, '/c'],
    ],
    [
      'the page before the last when asked twice at once',
      () => Promise.all([routingService.navigateBackward(), routingService.navigateBackward()]),
      '/b',
      ['/a', '/b'],
    ],
    ['the newest root', () => routingService.navigateToRoot(), '/c', [undefined, '/c']],
    [
      'the page before those taken out',
      () => {
        // This leaves '/a' and '/d', so one step back skips both pages taken out.
        routingService.removeIfPagesExist(['/b', '/c']);
        return routingService.navigateBackward();
      },
      '/a',
      [undefined, '/a'],
    ],
    [
      'one page further when the newest entry was removed',
      () => {
        routingService.removePreviousPages();
        return routingService.navigateBackward();
      },
      '/b',
      ['/a', '/b'],
    ],
  ])('goes back to %s', async (_, goBack, url, stack) => {
    await goBack();
    expect(router.url).toBe(url);
    expect(stackUrls()).toEqual(stack);
  });

  it('never removes the first page', async () => {
    await routingService.navigateForward('/a', { routeAsRoot: true });
    routingService.removePreviousPages();
    expect(stackUrls()).toEqual([undefined, '/a']);
  });

  it('leads from an introduction back to where the customer was', async () => {
    await routingService.navigateForward('/introduced');
    await vi.waitFor(() => expect(router.url).toBe('/introduction'));
    // '/introduced' is left out of the way back. Otherwise the step back would meet its guard and
    // open the introduction again.
    await vi.waitFor(() => expect(stackUrls()).toEqual(['/d', '/introduction']));
    await routingService.navigateBackward();
    // The query parameters belong to the entry and return with it, although the entry's own url is
    // just '/d'.
    expect(router.url).toBe('/d?q=1');
  });

  it('returns to the question when the next page lacks its data', async () => {
    await routingService.navigateToLoading();
    await routingService.navigateForward('/without-data');
    await vi.waitFor(() => expect(router.url).toBe('/d?q=1'));
    await vi.waitFor(() => expect(stackUrls()).toEqual(['/c', '/d']));
  });

  it('returns from a failed step to its page, not to one that was taken off the way back', async () => {
    await routingService.navigateForward('/pin');
    // Taken out from beneath '/pin', which leaves '/c' as the page before it. The first step back
    // only leaves the loading page, the second goes to '/c'.
    routingService.removeIfPageExists('/d');
    await routingService.navigateToLoading();
    await routingService.navigateBackward();
    expect(router.url).toBe('/pin');
    await routingService.navigateBackward();
    expect(router.url).toBe('/c');
  });
});

it('knows the page shown when one that was still opening is refused', async () => {
  await routingService.navigateForward('/a', { routeAsRoot: true });
  await Promise.all([
    routingService.navigateForward('/b'),
    routingService.navigateForward('/c'),
    routingService.navigateBackward(),
  ]);
  // Which of the overlapping navigations wins is left open; what counts is that the stack names
  // the page really shown.
  expect(stackUrls()).toEqual(['/a', router.url]);
});

it('ends on the start page although a page that was on its way leads elsewhere', async () => {
  // Tries a second page when the first is refused, so it goes on navigating after `leaveFor` has
  // begun.
  const receipt = async () =>
    (await routingService.navigateForward('/receipt')) ||
    routingService.navigateForward('/accounts');
  await Promise.all([receipt(), routingService.leaveFor('/start', {})]);
  expect(stackUrls()).toEqual([undefined, '/start']);
  expect(router.url).toBe('/start');
  // Later navigations must get through again once the start page is open.
  expect(await routingService.navigateForward('/a')).toBe(true);
});

it('returns to a tab that was opened again from a loading page', async () => {
  await routingService.navigateForward('/tab', { routeAsRoot: true });
  await routingService.navigateToLoading();
  // Opened without `routeAsRoot` this time, yet it has to remain the root that the last step
  // returns to.
  await routingService.navigateForward('/tab');
  await routingService.navigateForward('/a');
  await routingService.navigateToRoot();
  expect(router.url).toBe('/tab');
});

it('opens the home page when there is no root to return to', async () => {
  await routingService.navigateToRoot();
  expect(router.url).toBe(PageKey.NavigationRootPage);
});

it('ends what follows the route at the next navigation', async () => {
  // Subscribed before the navigation starts, or its event would be missed. NEVER emits nothing, so
  // the value can only come from the route.
  const changed = firstValueFrom(routingService.routeChanged(NEVER));
  await routingService.navigateForward('/a');
  expect(await changed).toMatchObject({ url: '/a' });
});
