import { Pipe, PipeTransform } from '@angular/core';

/** Mark-up for `[innerHTML]`, which cleans it. */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  transform(markup: string | null | undefined): string {
    return markup || '';
  }
}
