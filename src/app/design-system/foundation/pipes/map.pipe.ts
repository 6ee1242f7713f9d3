import { Pipe, PipeTransform } from '@angular/core';

/** Calls a function from a template, and again only when a value changes. */
@Pipe({ name: 'map' })
export class MapPipe implements PipeTransform {
  transform<Value, Rest extends unknown[], Result>(
    value: Value,
    change: (value: Value, ...rest: Rest) => Result,
    ...rest: Rest
  ): Result {
    return change(value, ...rest);
  }
}
