/*
 * Registers the chat reducer and its effects together, as environment providers, which Angular
 * takes for an application or a route but not in a component.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ChatEffects } from './chat.effects';
import { chatSlice } from './chat.slice';

export function provideChatState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(chatSlice), provideEffects(ChatEffects)]);
}
