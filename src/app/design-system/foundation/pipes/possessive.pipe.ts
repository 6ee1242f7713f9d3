import { Pipe, PipeTransform } from '@angular/core';

/** "Ruby" gives "Ruby's", "James" gives "James'". */
@Pipe({ name: 'possessive' })
export class PossessivePipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return text ? text + (/s$/i.test(text) ? "'" : "'s") : '';
  }
}
