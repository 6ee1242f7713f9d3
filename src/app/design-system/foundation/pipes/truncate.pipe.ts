import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'truncate' })
export class TruncatePipe implements PipeTransform {
  /** With `atWord` the text ends after a whole word, if one fits. */
  transform(text: string | null | undefined, limit = 25, atWord = false, suffix = '...'): string {
    if (!text || text.length <= limit) {
      return text ?? '';
    }
    const start = text.slice(0, limit);
    const lastBlank = start.lastIndexOf(' ');
    return (atWord && lastBlank > 0 ? start.slice(0, lastBlank) : start) + suffix;
  }
}
