import { Pipe, PipeTransform } from '@angular/core';

/** The digits of a reference in groups of four. */
@Pipe({ name: 'refNumber' })
export class RefNumberPipe implements PipeTransform {
  transform(reference: string | null | undefined): string {
    return (reference ?? '').replace(/\D/g, '').replace(/\d{4}/g, '$& ').trim();
  }
}
