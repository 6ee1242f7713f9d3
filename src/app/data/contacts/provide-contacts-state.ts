/*
 * Registers the contacts slice together with the effects that serve it, as one bundle that can go
 * only into an environment injector's providers, not a component's.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AddressBookEffects } from './address-book.effects';
import { contactsFeature } from './contacts.slice';

export function provideContactsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(contactsFeature),
    provideEffects(AddressBookEffects),
  ]);
}
