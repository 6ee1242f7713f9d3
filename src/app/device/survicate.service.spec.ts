import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { FeatureFlagService } from '../core/flags/feature-flag.service';
import { CommonActions, SurveyEvent } from '../core/store/common.actions';
import { SurveyEffects } from './survicate.service';

it.each([
  [true, [SurveyEvent.CardControls, SurveyEvent.SendMoney, SurveyEvent.SpottedBills]],
  [false, []],
])('with surveys on (%s) the service hears of %j', async (isFeatureOn, expected) => {
  const heard: string[] = [];
  // Other calls may be announced under the same event name, so the list takes in `invokeEvent`
  // alone.
  const listen = ({ detail }: CustomEventInit) =>
    detail.call === 'invokeEvent' && heard.push(detail.name);
  window.addEventListener('survey', listen);
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideEffects(SurveyEffects),
      {
        provide: FeatureFlagService,
        useValue: {
          identityFeatureFlagsInitialised$: of(true),
          isFeatureEnabled: () => isFeatureOn,
        },
      },
    ],
  });
  const trigger = (event: SurveyEvent, delay?: number) =>
    TestBed.inject(Store).dispatch(CommonActions.triggerSurvey({ payload: { event, delay } }));

  // The delays reverse the order: the event sent last has none and is heard first, then those of
  // 20 and 40 ms. An effect that dropped waiting events would lose the first two.
  trigger(SurveyEvent.SendMoney, 20);
  trigger(SurveyEvent.SpottedBills, 40);
  trigger(SurveyEvent.CardControls);
  // Longer than the longest delay of 40 ms, so that silence in the second case means something.
  await new Promise((resolve) => setTimeout(resolve, 80));

  window.removeEventListener('survey', listen);
  expect(heard).toEqual(expected);
});
