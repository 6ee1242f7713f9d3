/*
 * Shortens a text to its first words.
 */
import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'truncateWords' })
export class TruncateWordsPipe implements PipeTransform {
  /** Without a number of words the text stays whole. */
  transform(text: string | null | undefined, words?: number, withEllipsis = true): string {
    if (!text || !words) {
      return text ?? '';
    }
    const kept = text.split(' ').slice(0, words).join(' ').trim();
    // One closing mark gives way to the dots: "Well, then" cut to one word becomes "Well...", not
    // "Well,...".
    return withEllipsis && kept && text.split(/\s/).length > words
      ? `${kept.replace(/[,.:;?!]$/, '')}...`
      : kept;
  }
}
