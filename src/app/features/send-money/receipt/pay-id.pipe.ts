/*
 * Formats a PayID in templates by handing it to the shared formatter.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';

@Pipe({ name: 'payId' })
export class PayIdPipe implements PipeTransform {
  readonly transform = formatters.formatPayId;
}
