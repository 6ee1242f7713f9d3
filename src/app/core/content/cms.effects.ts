/*
 * Carries out the side effects of the two CMS actions: one fetches the texts and hands them to the
 * data service, the other opens a dialog. Neither dispatches an action in turn.
 */
import { inject, Injector, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, concatMap, of, switchMap, tap } from 'rxjs';
import { ApiClient } from '../api/api-client';
import { CmsContent, CmsDataService } from './cms-data.service';
import { CmsActions } from './cms.actions';

@Service()
export class CmsEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ApiClient);
  private readonly cmsDataService = inject(CmsDataService);
  private readonly injector = inject(Injector);

  /**
   * The error is caught on the inner request, so a failure doesn't end the stream and a later
   * action fetches again. A new action cancels a request still running.
   */
  readonly initializeCmsData$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CmsActions.initializeCmsData),
        switchMap(() =>
          // Without an answer the built-in texts stay.
          this.api.get<CmsContent>('cms').pipe(catchError(() => of(undefined))),
        ),
        tap((content) => this.cmsDataService.initialize(content)),
      ),
    { dispatch: false },
  );

  /**
   * Dialogs queue up: the next one waits until the promise of the one before has settled.
   */
  readonly showCmsDialog$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CmsActions.showCmsDialog),
        concatMap(async ({ payload }) => {
          const { CmsDialogService } = await import('../overlays/cms-dialog.service');
          await this.injector.get(CmsDialogService).showDialog(payload);
        }),
      ),
    { dispatch: false },
  );
}
