/*
 * Presses both kinds of link and compares what happens, in order, with a written list. The fakes
 * for routing, tracking and `window.open` each push a line to the shared `steps`, as does the
 * listener on `linkClick`. Thus one array shows both which calls were made and which came first.
 */
import { TestBed } from '@angular/core/testing';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { LinkExternalComponent } from './link-external.component';
import { LinkComponent } from './link.component';

const steps: string[] = [];

beforeEach(() => {
  // Emptied in place, because the fakes and the tests hold on to this same array.
  steps.length = 0;
  vi.spyOn(window, 'open').mockImplementation((url) => {
    steps.push(`open ${url}`);
    return null;
  });
  TestBed.configureTestingModule({
    providers: [
      {
        provide: RoutingService,
        useValue: { navigateForward: (page: string) => steps.push(`go to ${page}`) },
      },
      {
        provide: TrackingService,
        useValue: {
          // Joins the values in the order in which the service sets them: name, then address.
          trackAnonymousEventV2: (_: string, params: object) =>
            steps.push(`track ${Object.values(params).join(' ')}`),
        },
      },
    ],
  });
});
afterEach(() => vi.restoreAllMocks());

/**
 * Creates the link, sets its inputs and clicks the anchor inside. `followed` tells whether the
 * browser would have gone on to the address. The external link fits the type `LinkComponent`
 * because it extends it.
 */
function press(component: typeof LinkComponent | typeof LinkExternalComponent, inputs: object) {
  const fixture = TestBed.createComponent<LinkComponent>(component);
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  fixture.componentInstance.linkClick.subscribe(() => steps.push('tell'));
  fixture.detectChanges();
  // Has to be cancelable, else `preventDefault` would have no effect and `followed` would be true
  // for every link.
  const event = new MouseEvent('click', { bubbles: true, cancelable: true });
  fixture.nativeElement.querySelector('a').dispatchEvent(event);
  return { followed: !event.defaultPrevented };
}

// The three presses share one list: each reports itself, and only the last adds a route, after its
// own 'tell'.
it('leaves following to the browser only where the link has an address of its own', () => {
  expect(press(LinkComponent, {}).followed).toBe(false);
  expect(press(LinkComponent, { linkHref: '/terms.pdf' }).followed).toBe(true);
  expect(press(LinkComponent, { routerLinkHref: '/settings' }).followed).toBe(false);
  expect(steps).toEqual(['tell', 'tell', 'tell', 'go to /settings']);
});

it('opens an outside page in the browser of the device', () => {
  const linkHref = 'https://example.com/fees';
  expect(press(LinkExternalComponent, { linkHref }).followed).toBe(false);
  expect(steps).toEqual([`track External Links ${linkHref}`, `open ${linkHref}`, 'tell']);
});

// These addresses are neither tracked nor opened, yet the press is still reported. The short wait
// would catch an opening that comes late.
it.each(['', 'javascript:alert(1)', 'file:///etc/passwd'])(
  'does not open "%s"',
  async (linkHref) => {
    press(LinkExternalComponent, { linkHref });
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(steps).toEqual(['tell']);
  },
);
