import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { delay, first, mergeMap, of, tap } from 'rxjs';
import { AppLogger } from '../core/config/app-logger.service';
import { environment } from '../core/config/environment';
import { FeatureFlagService } from '../core/flags/feature-flag.service';
import { CommonActions, type SurveyEvent } from '../core/store/common.actions';
import { announcedPlugin } from './announced-plugin';

interface SurvicatePlugin {
  initialize(options: { workspaceKey: string; traits: { platform: string } }): Promise<void>;
  invokeEvent(event: { name: SurveyEvent }): Promise<void>;
}

const Survicate = registerPlugin<SurvicatePlugin>('Survicate', {
  web: () => announcedPlugin<SurvicatePlugin>('survey'),
});

/**
 * The survey service: it hears what the customer has just done, and decides whether to ask about it. It
 * starts with the first log-in, if the customer's flags allow it; events before that are dropped.
 */
@Service()
export class SurvicateService {
  private readonly logger = inject(AppLogger);
  private isInitialized = false;

  constructor() {
    const featureFlagService = inject(FeatureFlagService);
    featureFlagService.identityFeatureFlagsInitialised$.pipe(first(Boolean)).subscribe(() => {
      if (environment.survicateWorkspaceKey && featureFlagService.isFeatureEnabled('survey')) {
        this.isInitialized = true;
        void this.attempt(
          Survicate.initialize({
            workspaceKey: environment.survicateWorkspaceKey,
            traits: { platform: 'APP' },
          }),
        );
      }
    });
  }

  invokeEvent(name: SurveyEvent): void {
    if (this.isInitialized) {
      void this.attempt(Survicate.invokeEvent({ name }));
    }
  }

  private async attempt(call: Promise<void>): Promise<void> {
    try {
      await call;
    } catch (error) {
      this.logger.error('The survey service failed', error);
    }
  }
}

@Service()
export class SurveyEffects {
  private readonly survicateService = inject(SurvicateService);

  /** A second event does not take the place of the one that still waits. */
  readonly triggerSurvey$ = createEffect(
    () =>
      inject(Actions).pipe(
        ofType(CommonActions.triggerSurvey),
        mergeMap(({ payload }) => of(payload.event).pipe(delay(payload.delay ?? 0))),
        tap((event) => this.survicateService.invokeEvent(event)),
      ),
    { dispatch: false },
  );
}
