import { Pipe, PipeTransform } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';

/** A phone number as people write it; any other PayID as it is. */
@Pipe({ name: 'payId' })
export class PayIdPipe implements PipeTransform {
  transform(payId: string): string {
    return payId.startsWith('+61') ? formatters.shortNumberFormatter(payId) : payId;
  }
}
