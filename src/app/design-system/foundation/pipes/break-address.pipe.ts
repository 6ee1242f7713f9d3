import { Pipe, PipeTransform } from '@angular/core';

/** An email address that is too long for its line goes on in the next one behind its sign. */
@Pipe({ name: 'breakAddress' })
export class BreakAddressPipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return text?.replace('@', '@\u200b') ?? '';
  }
}
