/*
 * Gives the initials that getNameInitials finds in a name, or an empty string when there is none.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';

@Pipe({ name: 'nameInitials' })
export class NameInitialsPipe implements PipeTransform {
  transform(name: string | null | undefined): string {
    return name ? stringHelpers.getNameInitials(name) : '';
  }
}
