import { computed, effect, Signal, signal } from '@angular/core';
import { AbstractControl, FormControl } from '@angular/forms';

/** What a control holds, as signals, for widgets that are handed a control of somebody else. */
export function controlState(control: Signal<AbstractControl | undefined>) {
  const happenings = signal(0);
  effect((onCleanup) => {
    const refresh = () => happenings.update((count) => count + 1);
    const events = control()?.events.subscribe(refresh);
    onCleanup(() => events?.unsubscribe());
    // Values written without events show as well.
    if (control() instanceof FormControl) {
      (control() as FormControl).registerOnChange(refresh);
    }
  });
  return {
    value: computed<unknown>(() => {
      happenings();
      return control()?.value;
    }),
    invalid: computed(() => {
      happenings();
      return !!control()?.invalid;
    }),
    disabled: computed(() => {
      happenings();
      return !!control()?.disabled;
    }),
  };
}

/** Puts the customer's choice into a control. */
export function choose(control: AbstractControl | undefined, value: unknown): void {
  control?.markAsDirty();
  control?.markAsTouched();
  control?.setValue(value);
}
