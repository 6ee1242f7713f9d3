import { Pipe, PipeTransform } from '@angular/core';

/** +61298765432 as +61 2 9876 5432. */
@Pipe({ name: 'internationalAusPhoneNumber' })
export class InternationalAusPhoneNumberPipe implements PipeTransform {
  transform(phone: string | null | undefined): string {
    return phone
      ? [phone.slice(0, 3), phone.slice(3, 4), phone.slice(4, 8), phone.slice(8, 12)]
          .join(' ')
          .trim()
      : '';
  }
}
