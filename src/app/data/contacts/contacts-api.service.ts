/*
 * Maps reading and changing contacts onto requests under the `contacts` path. It keeps nothing and
 * handles no errors, so both the list and the failures are up to the caller.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { StepUpOtp } from '../security-code/step-up.service';
import type { Contact } from './contact';

@Service()
export class ContactsApiService {
  private readonly api = inject(ApiClient);

  getContacts(): Observable<{ contacts?: Contact[] }> {
    return this.api.get('contacts');
  }

  addContact(contact: Contact): Observable<Contact> {
    return this.api.post('contacts', contact);
  }

  /** Adds it with the security code that the bank asked for. */
  validateContact(body: { contact: Contact; otp: StepUpOtp }): Observable<Contact> {
    // Here the contact is wrapped together with the code, whereas addContact posts it bare.
    return this.api.post('contacts/validate', body);
  }

  /**
   * Sends a whole contact, not just the changed fields.
   */
  editContact(contactId: string, contact: Contact): Observable<unknown> {
    return this.api.put(`contacts/${contactId}`, contact);
  }

  deleteContact(contactId: string): Observable<unknown> {
    return this.api.delete(`contacts/${contactId}`);
  }
}
