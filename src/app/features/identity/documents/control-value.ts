import { Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';

/** What stands in one field of a form whose fields bring their own controls. */
export function controlValue<T>(group: Signal<FormGroup>, name: string): Signal<T | null> {
  return toSignal(
    toObservable(group).pipe(
      switchMap((form) => form.valueChanges.pipe(startWith(form.value))),
      map((value: Record<string, T>) => value[name] ?? null),
    ),
    { initialValue: null },
  );
}
