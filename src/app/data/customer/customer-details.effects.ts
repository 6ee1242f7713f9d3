/*
 * Turns customer actions into calls to the bank and the answers into further actions, and keeps
 * the copy of the details on the device in step with the store. A load first puts the stored copy
 * into the state, then asks the bank, whose reply is both stored and shown. After a save, the
 * success action passes the reducer first; then it stops a load still under way, whose reply could
 * carry old values, and has the changed fields written to the stored copy.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, mergeMap, Observable, switchMap } from 'rxjs';
import { onceMore, orAsk } from '../../core/errors/or-ask';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect } from '../../core/store/call-effect';
import { PayIdService } from '../pay-id/pay-id.service';
import { buildCustomerAddress, formatCustomerAddress, updateAddress } from './customer-addresses';
import type { ChosenAddress, CustomerAddress, CustomerDetails } from './customer-details';
import { CustomerDetailsActions } from './customer-details.actions';
import {
  selectCustomerAddresses,
  selectExternalCustomerNumber,
  selectIsEmailTessalyRegistered,
} from './customer-details.selectors';
import { customerDetailsSlice } from './customer-details.slice';
import { CustomerDetailsService } from './customer-details.service';

/**
 * Two effects share this list: getCustomerDetails$ drops a load under way when one of these
 * arrives, and keepChanges$ then writes the device copy. A new kind of save that alters the
 * details belongs here, and its fields in the object that keepChanges$ builds. Otherwise a late
 * reply could undo it, and selectCustomerDetails, which prefers the copy, would go on showing the
 * old value.
 */
const changes = [
  CustomerDetailsActions.updateCustomerAddressSuccess,
  CustomerDetailsActions.updateCustomerEmailSuccess,
  CustomerDetailsActions.setForeignTaxDetailsSuccess,
  CustomerDetailsActions.setFinancialCrimeStatus,
];

@Service()
export class CustomerDetailsEffects {
  /**
   * createEffect runs its factory as soon as the field is initialised, so this has to stay above
   * the effects that read it.
   */
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly customerDetailsService = inject(CustomerDetailsService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly payIdService = inject(PayIdService);

  /**
   * Like the signals below, this is read when an action or an answer arrives, so an effect sees
   * the state of that moment and not of its own creation.
   */
  private readonly cached = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerDetails'),
  );
  private readonly details = this.store.selectSignal(
    customerDetailsSlice.selectCustomerDetailsState,
  );
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly addresses = this.store.selectSignal(selectCustomerAddresses);
  private readonly customerNumber = this.store.selectSignal(selectExternalCustomerNumber);
  private readonly emailIsPayId = this.store.selectSignal(selectIsEmailTessalyRegistered);

  /** At once, whatever its age. What the bank has told since the log-in is newer. */
  readonly showCopy$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.getCustomerDetails),
      mergeMap(() => {
        // A customerId in the state is the sign that details are there already, so the copy is
        // skipped. With neither an id nor a copy, no action goes out and the page waits for the
        // bank.
        const payload = this.details().customerId ? null : this.cached();
        return payload ? [CustomerDetailsActions.getCustomerDetailsSuccess({ payload })] : [];
      }),
    ),
  );

  readonly getCustomerDetails$ = callEffect(
    CustomerDetailsActions.getCustomerDetails,
    switchMap,
    () => this.customerDetailsService.getCustomerDetails(),
    {
      // The two ids are stored as entries of their own besides the copy. showCopy$ sends the same
      // success action without this step, since its payload comes from the device in the first
      // place.
      success: (payload) => [
        keep(payload, { customerId: payload.customerId, userId: payload.userId }),
        CustomerDetailsActions.getCustomerDetailsSuccess({ payload }),
      ],
      failure: ({ message }) =>
        CustomerDetailsActions.getCustomerDetailsError({ payload: message }),
      outdatedBy: changes,
    },
  );

  /**
   * A status set in the app wins over a refresh still under way, whose answer is then outdated.
   */
  readonly getCustomerFinancialCrimeStatus$ = callEffect(
    CustomerDetailsActions.getCustomerFinancialCrimeStatus,
    switchMap,
    () => this.customerDetailsService.getCustomerFinancialCrimeStatus(),
    {
      success: (payload) =>
        CustomerDetailsActions.getCustomerFinancialCrimeStatusSuccess({ payload }),
      failure: ({ message }) =>
        CustomerDetailsActions.getCustomerFinancialCrimeStatusError({ payload: message }),
      outdatedBy: [CustomerDetailsActions.setFinancialCrimeStatus],
    },
  );

  readonly getUserPayIdRegistration$ = callEffect(
    CustomerDetailsActions.getUserPayIdRegistration,
    switchMap,
    () =>
      this.payIdService.getPayIdAliasAvailability({
        audit: { ...this.audit(), customerId: this.customerNumber() },
      }),
    {
      success: (aliases) => {
        // Only the email alias counts. A registered phone with an unmarked email gives false, and
        // so does a list without any email alias.
        const email = aliases.find(({ type }) => type === 'email');
        const isEmailTessalyRegistered = email?.isMoravelRegistered ?? false;
        return CustomerDetailsActions.getUserPayIdRegistrationSuccess({
          payload: { isEmailTessalyRegistered },
        });
      },
      failure: ({ message }) =>
        CustomerDetailsActions.getUserPayIdRegistrationError({ payload: message }),
    },
  );

  readonly updateCustomerAddress$ = callEffect(
    CustomerDetailsActions.updateCustomerAddress,
    concatMap,
    ({ payload }) => this.updateAddress(payload),
    {
      // The list is read when the answer comes, not when the save was asked for. concatMap holds
      // the next save back until this one has ended, so a Primary and a Residential address saved
      // in quick succession build on each other, and the second doesn't bring back the old value
      // of the first.
      success: (_, { payload }) =>
        CustomerDetailsActions.updateCustomerAddressSuccess({
          payload: updateAddress(this.addresses(), payload),
        }),
      failure: ({ message }) =>
        CustomerDetailsActions.updateCustomerAddressError({ payload: message }),
      reload: () => CustomerDetailsActions.getCustomerDetails(),
    },
  );

  readonly updateCustomerEmail$ = callEffect(
    CustomerDetailsActions.updateCustomerEmail,
    concatMap,
    ({ payload }) => this.updateEmail(payload),
    {
      // The call returns nothing of use, so the address that was asked for goes on as the saved
      // one.
      success: (_, { payload }) => CustomerDetailsActions.updateCustomerEmailSuccess({ payload }),
      failure: ({ message }) =>
        CustomerDetailsActions.updateCustomerEmailError({ payload: message }),
      reload: () => CustomerDetailsActions.getCustomerDetails(),
    },
  );

  readonly setForeignTaxDetails$ = callEffect(
    CustomerDetailsActions.setForeignTaxDetails,
    concatMap,
    // No page waits for it, and the bank doesn't say what it knows.
    ({ payload }) => onceMore(this.customerDetailsService.setForeignTaxDetails(payload)),
    {
      success: (_, { payload }) => CustomerDetailsActions.setForeignTaxDetailsSuccess({ payload }),
      failure: ({ message }) =>
        CustomerDetailsActions.setForeignTaxDetailsError({ payload: message }),
      reload: () => CustomerDetailsActions.getCustomerDetails(),
    },
  );

  /** What was saved shows after the next log-in too, before the bank has answered. */
  readonly keepChanges$ = createEffect(() =>
    this.actions$.pipe(
      ofType(...changes),
      mergeMap(() => {
        const cached = this.cached();
        // The state has them all already: the copy may still lack the change before this one.
        const { addresses, email, emailVerified, fatcaCrsProvided, financialCrime } =
          this.details();
        // Just the fields a save can alter come from the state; the others, such as the names,
        // stay as stored. This constant hides the list of the same name outside, which ofType
        // above still uses.
        const changes = { addresses, email, emailVerified, fatcaCrsProvided, financialCrime };
        // Without a copy nothing is written: these five fields alone would pass for the whole
        // details in selectCustomerDetails.
        return cached ? [keep({ ...cached, ...changes } as CustomerDetails)] : [];
      }),
    ),
  );

  /** Where no answer comes, here as for the email, the bank's record tells which address it has. */
  private updateAddress(chosen: ChosenAddress): Observable<unknown> {
    // The choice first takes the form of the bank's record, so that both sides go through the same
    // formatting: poBoxNumber '12' becomes flatOrBoxType 'PO BOX' with flatOrBoxNumber '12'. The
    // type is compared as well, because the customer's other address may read exactly the same.
    const wanted = onOneLine(buildCustomerAddress(chosen));
    return this.customerDetailsService
      .updateResidentialAddress(chosen)
      .pipe(
        orAsk(this.customerDetailsService.getCustomerDetails(), ({ addresses }) =>
          addresses.some(
            (held) => held.addressType === chosen.addressType && onOneLine(held) === wanted,
          ),
        ),
      );
  }

  private updateEmail(email: string): Observable<unknown> {
    // Under the flag the field is left out altogether, not sent as false. Otherwise it is true
    // only if the PayID check has found the email registered; a check that never ran, is still
    // running or has failed leaves null, which is sent as false.
    const update = {
      audit: this.audit(),
      email,
      ...(!this.featureFlagService.isFeatureEnabled('skipDeregisterPayIdField') && {
        deregisterPayId: this.emailIsPayId() ?? false,
      }),
    };
    return this.customerDetailsService
      .updateEmail(update)
      .pipe(
        orAsk(this.customerDetailsService.getCustomerDetails(), (held) => held.email === email),
      );
  }
}

/**
 * Lower case on both sides, so 'Carlton' and 'CARLTON' count as the same address.
 */
const onOneLine = (address: CustomerAddress) => formatCustomerAddress(address).toLowerCase();

/** What lies on the device can be read there: the chat's proof stays out of it. */
function keep(details: CustomerDetails, ids: { customerId?: string; userId?: string } = {}) {
  // The undefined comes after the spread and so overrides the value there, and JSON leaves such a
  // key out. Code that needs chatHmac has to read it from the slice.
  const cachedCustomerDetails = { ...details, chatHmac: undefined };
  return ClientStorageActions.setClientStorageItems({ payload: { cachedCustomerDetails, ...ids } });
}
