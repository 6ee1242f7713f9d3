import { Pipe, PipeTransform } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';

@Pipe({ name: 'bsbNumber' })
export class BsbNumberPipe implements PipeTransform {
  transform(bsb: string | null | undefined): string {
    return formatters.formatBsbNumber(bsb ?? '');
  }
}
