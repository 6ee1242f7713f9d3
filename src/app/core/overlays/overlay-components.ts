import { InjectionToken, reflectComponentType, Type } from '@angular/core';
import type { DialogData } from './dialog-data';

type LazyComponent = () => Promise<Type<unknown>>;

/** What the dialog service shows, and what the loader service shows: the shell provides both. */
export const GENERIC_DIALOG = new InjectionToken<LazyComponent>('The generic dialog', {
  factory: () => notProvided,
});
export const IN_APP_LOADER = new InjectionToken<LazyComponent>('The in-app loader', {
  factory: () => notProvided,
});

/** Asks for the security code that the back end wants before it goes on. Null: nobody waits for one. */
export const STEP_UP_DIALOG = new InjectionToken<() => Promise<DialogData | null>>(
  'The security-code dialog',
  { factory: () => notProvided },
);

/** The whole record that a modal page was opened with; its fields also fill the inputs that the page declares. */
export const MODAL_DATA = new InjectionToken<Record<string, unknown>>('Data of a modal page');

/** The fields of a record that the component takes as inputs: any other would be an error. */
export function declaredInputs(component: Type<unknown>, data: object): Record<string, unknown> {
  const inputs = reflectComponentType(component)?.inputs.map(({ templateName }) => templateName);
  return Object.fromEntries(Object.entries(data).filter(([key]) => inputs?.includes(key)));
}

function notProvided(): never {
  throw new Error('The shell provides the components that overlays show: see its app.config.ts.');
}
