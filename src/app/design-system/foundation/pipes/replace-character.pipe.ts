import { Pipe, PipeTransform } from '@angular/core';

/** Replaces every match of a pattern, which is read as a regular expression. */
@Pipe({ name: 'replaceCharacter' })
export class ReplaceCharacterPipe implements PipeTransform {
  transform(
    text: string | null | undefined,
    pattern: string | RegExp | null | undefined,
    replacement: string,
  ): string {
    return text && pattern ? text.replace(new RegExp(pattern, 'g'), replacement) : '';
  }
}
