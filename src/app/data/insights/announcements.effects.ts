import { inject, Service } from '@angular/core';
import { ofType } from '@ngrx/effects';
import { map, pipe, switchMap } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { callEffect } from '../../core/store/call-effect';
import type { Announcement } from './announcement';
import { AnnouncementsActions } from './announcements.slice';
import { dismissalEffect } from './dismissal-effect';

@Service()
export class AnnouncementsEffects {
  private readonly api = inject(ApiClient);

  readonly getAnnouncements$ = callEffect(
    AnnouncementsActions.getAnnouncements,
    switchMap,
    () => this.api.get<Announcement[]>('insights/announcements'),
    {
      success: (announcements) => AnnouncementsActions.getAnnouncementsSuccess({ announcements }),
      failure: ({ message }) => AnnouncementsActions.getAnnouncementsError({ error: message }),
    },
  );

  readonly removeAnnouncement$ = dismissalEffect(
    'dismissedAnnouncementTiles',
    pipe(
      ofType(AnnouncementsActions.removeAnnouncement),
      map(({ actionId }) => actionId),
    ),
    (actionId) => AnnouncementsActions.removeAnnouncementSuccess({ actionId }),
  );
}
