/*
 * Keeps the customer's push choices and the permission of the phone, and decides when the bank has
 * to be told. A change enters through _request, which lists the request and hands the choices to
 * optimisticRecord. After a quiet second, or when the page is left, this calls back with all that
 * is waiting, and the listed requests hear the outcome together. The methods put a question before
 * that path where a choice would take something away. The init hook uses the same path: it loads
 * the stored record at log-in and sends it when the bank's knowledge may be out of date.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  patchState,
  signalStore,
  withComputed,
  withHooks,
  withMethods,
  withProps,
  withState,
} from '@ngrx/signals';
import { Store } from '@ngrx/store';
import { differenceInDays } from 'date-fns';
import { catchError, combineLatest, filter, switchMap, tap, throwError, TimeoutError } from 'rxjs';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { authSlice } from '../../core/store/auth.slice';
import { withReset } from '../../core/store/with-reset';
import { MoEngageService } from '../../device/mo-engage.service';
import { optimisticRecord } from './optimistic-record';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { BillActions } from '../bills/bills.actions';
import { selectBills } from '../bills/bills.selectors';
import { DeviceSubscriptionService } from './device-subscription.service';
import {
  disableAllPushDialog,
  disableBillRemindersDialog,
  disableLowBalanceAlertsDialog,
  notificationsEnabledDialog,
  type PushQuestion,
  pushUpdateFailedDialog,
} from './push-dialogs';
import { PushNotificationService } from './push-notification.service';
import {
  allPushPreferencesDisabled,
  allPushPreferencesEnabled,
  PushPermissionStatus,
  type PushPreferenceId,
  type PushPreferences,
  PushUpdateStatus,
  readPushPreferences,
  withPushEnabled,
} from './push-preferences';
import { PushTokenService } from './push-token.service';

export interface PushPreferenceUpdateRequest {
  subscription: Partial<PushPreferences>;
  showSuccessDialog?: boolean;
  /**
   * If no request of a failed save sets this, the failure stays silent and the switches just go
   * back.
   */
  showErrorDialog?: boolean;
  /** For what goes with the choice, once the bank has accepted it. */
  onAccepted?: () => void;
}

const initialState = {
  /** What the phone last said; null while the customer's remembered answer counts. */
  permission: null as PushPermissionStatus | null,
  pushNotificationStatus: PushUpdateStatus.Idle as PushUpdateStatus,
  globalPushNotificationStatus: PushUpdateStatus.Idle as PushUpdateStatus,
  /** Not sent yet. */
  requests: [] as (PushPreferenceUpdateRequest & { isStillHere: () => boolean })[],
};

/** Days after which the bank is told again. */
const subscriptionLife = 7;

/** What the customer wants to be told on this phone. Switches show at once; the bank hears a second later. */
export const PushNotificationStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withProps((store) => {
    const deviceSubscriptionService = inject(DeviceSubscriptionService);
    const dialogService = inject(DialogService);
    const whereabouts = inject(WhereaboutsService);
    const answer = inject(Store).selectSignal(
      clientStorageSelectors.selectGetUnsecureClientStorageByKey(
        'haveDoneGrantPushNotificationPermission',
      ),
    );
    // What the phone said outweighs the stored answer. Without it, a stored null reads as
    // NotPrompted, false as Denied and true as Granted.
    const permissionStatus = computed(() => {
      const remembered = answer() ? PushPermissionStatus.Granted : PushPermissionStatus.Denied;
      return (
        store.permission() ?? (answer() === null ? PushPermissionStatus.NotPrompted : remembered)
      );
    });
    const hasPermission = computed(() => permissionStatus() === PushPermissionStatus.Granted);
    // One save can carry a single switch and a change of all together, so both statuses end with
    // it.
    const finish = (status: PushUpdateStatus) =>
      patchState(store, { pushNotificationStatus: status, globalPushNotificationStatus: status });

    // Called once for each save, with the waiting changes merged. Two switches within a second
    // make one call, but two requests in the list.
    const choices = optimisticRecord(allPushPreferencesDisabled, (record, changes) => {
      const sent = store.requests();
      // Emptied before the save starts, so a request made while it is open waits for the next
      // outcome and not for this one.
      patchState(store, { requests: [] });
      return deviceSubscriptionService
        .subscribe(withPushEnabled(record), changes, hasPermission())
        .pipe(
          tap(() => {
            finish(PushUpdateStatus.Success);
            sent.forEach(({ onAccepted }) => onAccepted?.());
            if (sent.some((one) => one.showSuccessDialog && one.isStillHere())) {
              void dialogService.show(notificationsEnabledDialog);
            }
          }),
          catchError((error: unknown) => {
            finish(PushUpdateStatus.Error);
            // Where there was no token the customer knows already.
            const isNews = error instanceof HttpErrorResponse || error instanceof TimeoutError;
            // One request whose customer is still there is enough for the dialog. If none is,
            // whereabouts gets the message instead.
            const awaited = sent.filter(({ showErrorDialog }) => showErrorDialog);
            if (isNews && awaited.some(({ isStillHere }) => isStillHere())) {
              void dialogService.show(pushUpdateFailedDialog);
            } else if (isNews && awaited.length) {
              void whereabouts.tellFailure(false, "We couldn't change your notifications.");
            }
            // Passed on, so that optimisticRecord confirms nothing and the choices of this save go
            // back.
            return throwError(() => error);
          }),
        );
    });
    return {
      permissionStatus,
      hasPermission,
      _choices: choices,
      _request: (request: PushPreferenceUpdateRequest) => {
        // Noted at the choice, because the answer comes later and the customer may have moved on
        // by then.
        const isStillHere = whereabouts.note();
        patchState(store, ({ requests }) => ({
          requests: [...requests, { ...request, isStillHere }],
          pushNotificationStatus: PushUpdateStatus.InProgress,
        }));
        choices.change(request.subscription);
      },
    };
  }),
  withComputed((store) => {
    // Includes choices that are not saved yet, so hasPushGranted follows a switch before the bank
    // has answered.
    const pushNotificationPreferences = computed(() => withPushEnabled(store._choices.current()));
    const is = (status: PushUpdateStatus) =>
      computed(() => store.pushNotificationStatus() === status);
    return {
      pushNotificationPreferences,
      permissionPrompted: computed(
        () => store.permissionStatus() !== PushPermissionStatus.NotPrompted,
      ),
      hasPushGranted: computed(
        () => store.hasPermission() && pushNotificationPreferences().pushEnabled,
      ),
      isPushUpdateInProgress: is(PushUpdateStatus.InProgress),
      hasPushUpdatedSuccess: is(PushUpdateStatus.Success),
      hasPushUpdatedGotError: is(PushUpdateStatus.Error),
      isGlobalPushUpdateInProgress: computed(
        () => store.globalPushNotificationStatus() === PushUpdateStatus.InProgress,
      ),
    };
  }),
  withReset(),
  withMethods((store) => {
    const state = inject(Store);
    const dialogService = inject(DialogService);
    const moEngageService = inject(MoEngageService);
    const pushNotificationService = inject(PushNotificationService);
    const pushTokenService = inject(PushTokenService);
    const alerts = state.selectSignal(accountsFeature.selectMinimumBalanceAlerts);
    const bills = state.selectSignal(selectBills);

    /** Resolves with true when the customer says so; any other way of closing means no. */
    const ask = ({ title, message, yes, no }: PushQuestion) =>
      new Promise<boolean>((resolve) => {
        // Only the yes button sets it. The promise resolves at the dismissal, so closing without a
        // button gives false.
        let agreed = false;
        const buttons = [
          { text: yes, role: 'cancel', handler: () => (agreed = true) },
          { text: no, role: 'cancel', secondary: true },
        ];
        void dialogService.show(
          { type: 'info', title, message, buttonsStacked: true, buttons },
          { didDismiss: () => resolve(agreed) },
        );
      });

    return {
      updatePushNotificationPreferences: store._request,

      /** Asks the customer for the permission if need be. False when the phone cannot be reached. */
      async fetchPushToken(): Promise<boolean> {
        // A rejection, whatever its reason, counts as not reachable and is kept as Denied below.
        const isReachable = await pushTokenService.getPushToken(store.hasPermission()).then(
          () => true,
          () => false,
        );
        patchState(store, {
          permission: isReachable ? PushPermissionStatus.Granted : PushPermissionStatus.Denied,
        });
        return isReachable;
      },

      /** The customer may have changed it in the phone's settings. Nobody who was never asked is told. */
      async checkPermission(canDisplay: boolean): Promise<void> {
        const isPermitted = await pushNotificationService.hasPermission().catch(() => false);
        // Without this test a customer who was never asked would go from NotPrompted to Denied.
        // For the others both must hold: a permission with canDisplay false is still Denied.
        if (store.permissionPrompted()) {
          patchState(store, {
            permission:
              isPermitted && canDisplay
                ? PushPermissionStatus.Granted
                : PushPermissionStatus.Denied,
          });
        }
      },

      enableAllPushNotifications(request: Omit<PushPreferenceUpdateRequest, 'subscription'>): void {
        patchState(store, { globalPushNotificationStatus: PushUpdateStatus.InProgress });
        store._request({
          ...request,
          subscription: allPushPreferencesEnabled,
          // Stands after the spread, so it takes the place of an onAccepted in the request. The
          // engagement service is switched on only once the bank has the choices.
          onAccepted: () => void moEngageService.enableMoEPushNotification(true),
        });
      },

      /** All of them, also those that the settings don't show. */
      async disableAllPushNotifications(): Promise<void> {
        // Set before the question, so the status also covers the time in which it is open. A no
        // puts it back to Idle.
        patchState(store, { globalPushNotificationStatus: PushUpdateStatus.InProgress });
        if (await ask(disableAllPushDialog)) {
          store._request({
            showErrorDialog: true,
            subscription: allPushPreferencesDisabled,
            onAccepted: () => void moEngageService.enableMoEPushNotification(false),
          });
        } else {
          patchState(store, { globalPushNotificationStatus: PushUpdateStatus.Idle });
        }
      },

      /** Without the messages the alerts have no use: they go when the bank has accepted. */
      async toggleMinimumBalanceSubscription(id: PushPreferenceId, wanted: boolean): Promise<void> {
        // Two alerts and a switch to off ask first; no alerts, or a switch to on, go straight to
        // the request. After a no there is no request, so the switch keeps its state.
        const isLoss = !wanted && (alerts()?.length ?? 0) > 0;
        if (!isLoss || (await ask(disableLowBalanceAlertsDialog))) {
          store._request({
            subscription: { [id]: wanted },
            onAccepted: () =>
              isLoss && state.dispatch(AccountsActions.deleteMinimumBalanceAllAlerts()),
          });
        }
      },

      /** The same for the reminders of bills. */
      async toggleBillReminderSubscription(wanted: boolean): Promise<void> {
        // Chosen before the request, so these bills are the ones changed after the bank's yes. Of
        // three bills with two reminders on, two get an update; switching on leaves the list
        // empty.
        const reminding = wanted ? [] : bills().filter(({ notify }) => notify);
        if (reminding.length === 0 || (await ask(disableBillRemindersDialog))) {
          store._request({
            subscription: { pushDepositWithdrawal: wanted },
            onAccepted: () =>
              reminding.forEach((bill) =>
                state.dispatch(
                  BillActions.updateBill({ payload: { ...bill, notify: false }, before: bill }),
                ),
              ),
          });
        }
      },
    };
  }),
  withHooks((store) => ({
    /** At each log-in, and when the phone is registered anew, the bank must know where to reach it. */
    onInit() {
      const state = inject(Store);
      const featureFlagService = inject(FeatureFlagService);
      const pushNotificationService = inject(PushNotificationService);
      const stored = state.selectSignal(clientStorageSelectors.selectClientStorage);

      // A new device id during a session runs the whole check again, not just a log-in.
      combineLatest([
        state.select(authSlice.selectAuthenticated),
        state.select(clientStorageSelectors.selectDeviceUuid),
      ])
        .pipe(
          filter(([authenticated]) => authenticated),
          tap(() =>
            store._choices.confirm(readPushPreferences(stored().pushNotificationSubscription)),
          ),
          filter(() => {
            // The tap above has to come first, as pushEnabled below is taken from the record that
            // it confirms.
            const last = stored();
            // The timestamp 0 is the mark that DeviceSubscriptionService leaves on a record the
            // bank may lack. Such a record passes even with all messages off, since the bank may
            // still hold the earlier choices.
            const isUnconfirmed =
              !!last.pushNotificationSubscription &&
              last.lastRemoteSubscriptionUpdateTimestamp === 0;
            return (
              featureFlagService.isFeatureEnabled('pushNotification', true) &&
              (isUnconfirmed ||
                (store.pushNotificationPreferences().pushEnabled && !!last.pushNotificationToken))
            );
          }),
          switchMap(async () => {
            if (!(await pushNotificationService.hasPermission())) {
              patchState(store, { permission: PushPermissionStatus.Denied });
              return;
            }
            // A failure becomes null, and then nothing is sent at this log-in.
            const token = await pushNotificationService.getToken().catch(() => null);
            // Read anew, because storage may have changed during the waits; getToken alone tries
            // up to five times.
            const last = stored();
            // Counts full days: 6 days and 23 hours give 6 and 7 days give 7, which is enough to
            // send. A missing or zero timestamp counts from 1970, so an unconfirmed record goes
            // out even when token and device are known.
            const age = differenceInDays(
              Date.now(),
              last.lastRemoteSubscriptionUpdateTimestamp ?? 0,
            );
            const isKnown =
              token === last.pushNotificationToken && last.deviceUuid === last.subscribedDeviceUuid;
            if (token && (!isKnown || age >= subscriptionLife)) {
              // optimisticRecord saves nothing for an empty change, so one id goes along to get
              // the whole record sent. No dialog is asked for, as the customer did nothing here.
              store._request({ subscription: { pushEnabled: true } });
            }
          }),
          takeUntilDestroyed(),
        )
        .subscribe();
    },
  })),
);
