/*
 * Asks the bank for addresses that match a text, and turns one validated address into the app's
 * own form. A validation reply runs through toAddress, which fixes the capitals of the names and
 * adds the one-line text last, from the finished parts.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { addressHelpers } from './address-helpers';
import { addressNotFoundCode } from './addresses';
import type { Address, AddressSearchReply, AddressValidationReply } from './address';

/** The bank's address lookup. It answers before a login too. */
@Service()
export class AddressApiService {
  private readonly api = inject(ApiClient);

  searchAddress(query: string): Observable<AddressSearchReply> {
    return this.api.get('address/search', { query });
  }

  /** Fails when there is no such address. */
  validateAddress(address: string): Observable<Address> {
    return this.api.get<AddressValidationReply>('address/validate', { address }).pipe(
      map((reply) => {
        // The reply itself succeeded, so the error is thrown inside map; subscribers then get an
        // HttpErrorResponse, as from a request that failed.
        if (reply.resultInts?.includes(addressNotFoundCode)) {
          const error = { message: 'Please enter a valid address' };
          throw new HttpErrorResponse({ status: 404, error });
        }
        return toAddress(reply);
      }),
    );
  }
}

function toAddress(reply: AddressValidationReply): Address {
  const address: Address = {
    postcode: reply.postCode,
    state: reply.state,
    streetName: toStartCase(reply.stName),
    streetNumber: reply.fullStreetNumber,
    streetType: [reply.stType, reply.stTypeS].filter(Boolean).join(' '),
    suburb: toStartCase(reply.locName1),
    ...(reply.fuNbr && { unitNumber: reply.fuNbr }),
    ...(reply.pdNbr && { poBoxNumber: reply.pdNbr }),
  };
  return { ...address, addressString: addressHelpers.formatAddress(address) };
}

/** "O'CONNOR-SMITH" becomes "O'Connor-Smith", "KING'S PARK" "King's Park". */
function toStartCase(name = ''): string {
  // Runs on lower-case text. In "o'connor" one letter stands before the apostrophe, so c is
  // raised; in "king's" the g follows other letters, so s stays.
  const firstLetters = /(?<=^|[\s-]|\b[a-z]')\p{L}/gu;
  return name.toLowerCase().replace(firstLetters, (letter) => letter.toUpperCase());
}
