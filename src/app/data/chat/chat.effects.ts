/*
 * Answers `getChatHash` with a call for the hash, and reports the result as a success action that
 * carries it or as an error action with the message alone.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { callEffect } from '../../core/store/call-effect';
import { ChatActions, type ChatHash } from './chat.slice';

@Service()
export class ChatEffects {
  private readonly api = inject(ApiClient);

  readonly getChatHash$ = callEffect(
    ChatActions.getChatHash,
    switchMap,
    () => this.api.get<ChatHash>('chat/hash'),
    {
      success: (payload) => ChatActions.getChatHashSuccess({ payload }),
      failure: ({ message }) => ChatActions.getChatHashError({ payload: message }),
    },
  );
}
