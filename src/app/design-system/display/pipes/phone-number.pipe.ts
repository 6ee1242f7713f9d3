import { Pipe, PipeTransform } from '@angular/core';

/** 0412345678 as 0412 345 678. */
@Pipe({ name: 'phoneNumber' })
export class PhoneNumberPipe implements PipeTransform {
  transform(phone: string | null | undefined): string {
    return phone ? [phone.slice(0, 4), phone.slice(4, 7), phone.slice(7)].join(' ').trim() : '';
  }
}
