import { inject, Service } from '@angular/core';
import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { catchError, map, Observable, of, switchMap, timer } from 'rxjs';
import { ProfanityService } from './profanity.service';

/** Milliseconds without a change before the bank is asked. */
const quietTime = 250;

/** For names that the customer makes up. Where the bank has no answer, the name passes. */
@Service()
export class ProfanityValidator {
  private readonly profanityService = inject(ProfanityService);

  readonly validate = ({ value }: AbstractControl): Observable<ValidationErrors | null> =>
    timer(quietTime).pipe(
      switchMap(() => this.profanityService.isProfane({ text: String(value ?? '') })),
      map(({ isProfane }) => (isProfane ? { isProfane } : null)),
      catchError(() => of(null)),
    );
}
