/*
 * Connects the announcement actions with the back end and with the device's storage. Loading
 * answers with a success or an error action for the slice.
 */
import { inject, Service } from '@angular/core';
import { ofType } from '@ngrx/effects';
import { map, pipe, switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { AnnouncementsActions } from './announcements.slice';
import { dismissalEffect } from './dismissal-effect';
import { InsightsApiService } from './insights-api.service';

@Service()
export class AnnouncementsEffects {
  private readonly insightsApiService = inject(InsightsApiService);

  readonly getAnnouncements$ = callEffect(
    AnnouncementsActions.getAnnouncements,
    switchMap,
    () => this.insightsApiService.getAnnouncements(),
    {
      success: (announcements) => AnnouncementsActions.getAnnouncementsSuccess({ announcements }),
      failure: ({ message }) => AnnouncementsActions.getAnnouncementsError({ error: message }),
    },
  );

  /**
   * The success action follows even when the id can't be stored, so the notice goes either way.
   * `dismissalEffect` calls `inject`, so it has to run in a field initializer or a constructor.
   */
  readonly removeAnnouncement$ = dismissalEffect(
    'dismissedAnnouncementTiles',
    pipe(
      ofType(AnnouncementsActions.removeAnnouncement),
      map(({ actionId }) => actionId),
    ),
    (actionId) => AnnouncementsActions.removeAnnouncementSuccess({ actionId }),
  );
}
