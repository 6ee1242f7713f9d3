import { Pipe, PipeTransform } from '@angular/core';

/** Lower-case words joined by hyphens, for element ids made from a text. */
@Pipe({ name: 'kebabCase' })
export class KebabCasePipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return (text?.match(/[\p{L}\p{N}]+/gu) ?? []).join('-').toLowerCase();
  }
}
