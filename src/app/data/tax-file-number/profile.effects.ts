/*
 * Carries out the profile actions against the bank and reports the outcome as new actions. A save
 * whose call fails is not given up at once: the status is asked for, and that reply decides
 * between success and failure. The same reading of a status reply, `isSupplied`, serves the plain
 * status request.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { ProfileService, type TfnStatusReply } from './profile.service';
import { ProfileActions } from './profile.slice';

/**
 * Only 'false' together with 'Not Quoted' means that the number is missing. An empty reply counts
 * as supplied, and so does 'false' with 'Quoted'.
 */
const isSupplied = ({ isTfnSupplied, taxFileNumberStatus }: TfnStatusReply): boolean =>
  isTfnSupplied !== 'false' || taxFileNumberStatus !== 'Not Quoted';

@Service()
export class ProfileEffects {
  private readonly profileService = inject(ProfileService);

  readonly setTaxFileNumber$ = callEffect(
    ProfileActions.setTfn,
    ignoreRepeats,
    ({ payload }) =>
      this.profileService
        .setTaxFileNumber(payload)
        .pipe(orAsk(this.profileService.getTfnStatus(), isSupplied)),
    {
      success: () => ProfileActions.setTfnInfoSuccess(),
      failure: (payload) => ProfileActions.setTfnInfoError({ payload }),
      reload: () => ProfileActions.getTfnStatus(),
    },
  );

  readonly setTfnExemptionReason$ = callEffect(
    ProfileActions.setTfnExemptionReason,
    ignoreRepeats,
    () => this.profileService.setTfnExemptionReason(),
    {
      success: () => ProfileActions.setTfnInfoSuccess(),
      failure: (payload) => ProfileActions.setTfnInfoError({ payload }),
      reload: () => ProfileActions.getTfnStatus(),
    },
  );

  readonly getTfnStatus$ = callEffect(
    ProfileActions.getTfnStatus,
    switchMap,
    () => this.profileService.getTfnStatus(),
    {
      // A positive answer is also written to the client storage, where `selectIsTfnSupplied` finds
      // it later. A negative one is not stored.
      success: (reply) =>
        isSupplied(reply)
          ? [
              ClientStorageActions.setClientStorageItems({ payload: { isTfnSupplied: true } }),
              ProfileActions.getTfnStatusSuccess({ payload: true }),
            ]
          : ProfileActions.getTfnStatusSuccess({ payload: false }),
      failure: (payload) => ProfileActions.getTfnStatusError({ payload }),
      outdatedBy: [ProfileActions.setTfnInfoSuccess],
    },
  );
}
