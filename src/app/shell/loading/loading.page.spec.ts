import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { DialogService } from '../../core/overlays/dialog.service';
import { LoadingManagerService, LoadingRequest } from '../../core/routing/loading-manager.service';
import { RoutingService } from '../../core/routing/routing.service';
import { coreReducers } from '../../core/store/core-state';
import { LoadingPage } from './loading.page';

let calls: string[];
/**
 * Async like the real callbacks, so the page has a promise to await. The log is looked up at the
 * time of the call, which lets open() replace the array.
 */
const tell = (call: string) => async (value: unknown) => calls.push(`${call} ${value}`);
const request = { loadedAction: tell('loaded'), errorAction: tell('error') };

function open(changed: LoadingRequest): void {
  calls = [];
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideStore(coreReducers),
      { provide: ErrorHandler, useValue: { handleError: () => calls.push('reported') } },
      { provide: DialogService, useValue: { show: tell('dialog') } },
      {
        provide: RoutingService,
        useValue: {
          loadingPageShown: true,
          // The page stops watching when the route changes; with NEVER, only the outcome can end
          // the wait.
          routeChanged: () => NEVER,
          navigateBackward: async () => calls.push('back'),
        },
      },
    ],
  });
  // The request has to be there before the component, which reads it while it is constructed and
  // again on entry.
  TestBed.inject(LoadingManagerService).setLoadingParams({ ...request, ...changed });
  TestBed.createComponent(LoadingPage).componentInstance.ionViewWillEnter();
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('leads on after a success at once, after a failure when it has been in sight for a second', async () => {
  open({ promise: Promise.resolve(5) });
  await vi.advanceTimersByTimeAsync(1);
  expect(calls).toEqual(['loaded 5']);

  // TestBed refuses new providers once something has been injected, and open() configures it
  // again.
  TestBed.resetTestingModule();
  open({ promise: Promise.reject('refused') });
  // 900 and 100 ms add up to the default error delay of 1000 ms, so this checks both sides of the
  // limit.
  await vi.advanceTimersByTimeAsync(900);
  expect(calls).toEqual([]);
  await vi.advanceTimersByTimeAsync(100);
  expect(calls).toEqual(['error refused']);
});

it('apologises where the request has no words of its own, and reports no refusal', async () => {
  // An explicit undefined overrides the shared callback in the spread, and the page's own default
  // takes over.
  open({ promise: Promise.reject('refused'), errorAction: undefined });
  await vi.advanceTimersByTimeAsync(1000);
  expect(calls).toEqual(['back', expect.stringMatching(/^dialog/)]);
});

const fail = async () => {
  throw new Error();
};
// In the first case loadedAction rejects, is reported, and errorAction gets the default message.
// In the second errorAction rejects too, hence two reports before the page goes back and shows the
// dialog.
it.each<[string, LoadingRequest, string[]]>([
  ['the failure of the request', {}, ['reported', expect.stringMatching(/^error Something/)]],
  [
    'the page before it',
    { errorAction: fail },
    ['reported', 'reported', 'back', expect.stringMatching(/^dialog/)],
  ],
])('where what leads on fails, it ends by %s', async (_, changed, ending) => {
  open({ promise: Promise.resolve(), loadedAction: fail, ...changed });
  // One millisecond is enough: the success has no delay, and the fallbacks follow one another
  // without a timer.
  await vi.advanceTimersByTimeAsync(1);
  expect(calls).toEqual(ending);
});
