/*
 * Tests the SDK against a stubbed `fetch` and a real container element, so that replies, frame and
 * window messages go through the code as in a page. `useService` sets the scene and returns the
 * SDK, a flow of mock callbacks and a getter that looks the frame up afresh.
 */
import type { IdvFlowConfig } from './idv-messages';
import { MoravelIdvSdk } from './moravel-idv-sdk';

const page = 'https://check.example/start?step=1';

function useService(reply: object, status = 200) {
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => new Response(JSON.stringify(reply), { status })),
  );
  // Without this container `open` would end in `onError`. Setting the whole body also drops a
  // frame that an earlier test left.
  document.body.innerHTML = '<div id="moravel-idv-iframe"></div>';
  const flow = {
    type: 'edb-onboarding',
    onComplete: vi.fn(),
    onError: vi.fn(),
    onLoad: vi.fn(),
    onTimeout: vi.fn(),
  } satisfies IdvFlowConfig;
  const sdk = new MoravelIdvSdk({ baseUrl: 'https://bank.example/api/onboarding' });
  return { sdk, flow, frame: () => document.querySelector('iframe') };
}

afterEach(() => vi.unstubAllGlobals());

it('hears only the page in its own frame, until the flow ends', async () => {
  const { sdk, flow, frame } = useService({ status: 'ACTIVE', urlData: { redirectUrl: page } });
  await sdk.open(flow, 'token');
  const shown = frame()!;
  expect(shown.src).toMatch(/^https:\/\/check\.example\/start\?step=1&ts=\d+$/);

  const tell = (eventName: string, from: Partial<MessageEventInit> = {}) =>
    window.dispatchEvent(
      new MessageEvent('message', {
        data: { moravelIdvEvent: { eventName, eventData: { pageName: 'start' } } },
        origin: 'https://check.example',
        source: shown.contentWindow,
        ...from,
      }),
    );
  // Each forged message is wrong in one respect alone, so both the origin check and the source
  // check are needed to pass.
  tell('COMPLETE', { origin: 'https://evil.example' });
  tell('COMPLETE', { source: window });
  expect(flow.onComplete).not.toHaveBeenCalled();

  expect(shown.style.visibility).toBe('hidden');
  tell('LOADED');
  expect(shown.style.visibility).toBe('visible');
  expect(flow.onLoad).toHaveBeenCalledWith({ pageName: 'start' });

  sdk.destroy('#moravel-idv-iframe');
  // A removed frame has a null `contentWindow`, in the message as in the check, so the two would
  // match: it is the removed listener that keeps `onComplete` silent.
  tell('COMPLETE');
  expect(flow.onComplete).not.toHaveBeenCalled();
  expect(frame()).toBeNull();
});

it.each([
  [{ status: 'PASS' }, 200, 'onComplete'],
  [{ status: 'FAIL' }, 200, 'onError'],
  [{ urlData: { redirectUrl: 'javascript:alert(1)' } }, 200, 'onError'],
  [{}, 401, 'onTimeout'],
  [{}, 500, 'onError'],
] as const)('shows no frame after the reply %o with status %s', async (reply, status, callback) => {
  const { sdk, flow, frame } = useService(reply, status);
  await sdk.open(flow, 'token');
  expect(frame()).toBeNull();
  const { onComplete, onError, onTimeout } = flow;
  // Comparing the names of all called callbacks also proves that the other two stayed silent.
  const called = Object.entries({ onComplete, onError, onTimeout }).filter(
    ([, { mock }]) => mock.calls.length,
  );
  expect(called.map(([name]) => name)).toEqual([callback]);
});
