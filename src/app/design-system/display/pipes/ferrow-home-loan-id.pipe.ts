import { Pipe, PipeTransform } from '@angular/core';

/** The id of a home loan that is held on the earlier platform. */
@Pipe({ name: 'moravel1FerrowHomeLoanId' })
export class FerrowHomeLoanIdPipe implements PipeTransform {
  transform(id: string | null | undefined): string {
    return id ? `FHL ${id}` : '';
  }
}
