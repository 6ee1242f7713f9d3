/*
 * Opens the sheet with the phone numbers and the contact hours each time `chatUnavailable` is
 * dispatched.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { ChatActions } from '../../../data/chat/chat.slice';
import { CallUsService } from './call-us.service';

/** Whoever cannot chat can still call. */
@Service()
export class OfferCallEffects {
  private readonly callUsService = inject(CallUsService);

  /**
   * The stream still carries `chatUnavailable` at its end, so without `dispatch: false` it would
   * be dispatched again and set off this effect endlessly.
   */
  readonly chatUnavailable$ = createEffect(
    () =>
      inject(Actions).pipe(
        ofType(ChatActions.chatUnavailable),
        tap(() => void this.callUsService.openActionSheet({ showContactHours: true })),
      ),
    { dispatch: false },
  );
}
