/*
 * Makes getFrequencyLabel available to templates, handing null and undefined on to it as they are.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { getFrequencyLabel } from '../../../data/payments/schedule-date-helpers';

@Pipe({ name: 'frequencyLabel' })
export class FrequencyLabelPipe implements PipeTransform {
  transform(frequency: string | null | undefined): string {
    return getFrequencyLabel(frequency);
  }
}
