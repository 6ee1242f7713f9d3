import { Pipe, PipeTransform } from '@angular/core';

/** Shows the last three digits of a mobile number, and its country: +61-XXX-XXX-678. */
@Pipe({ name: 'hideMobileNumber' })
export class HideMobileNumberPipe implements PipeTransform {
  transform(number: string | null | undefined): string {
    if (!number) {
      return '';
    }
    const start = Math.max(0, number.indexOf('-'));
    const middle = number.slice(start).replace(/\s+/g, '-').slice(0, -3).replace(/\d/g, 'X');
    return number.slice(0, start) + middle + number.slice(-3);
  }
}
