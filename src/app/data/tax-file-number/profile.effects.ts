import { inject, Service } from '@angular/core';
import { exhaustMap, switchMap } from 'rxjs';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { callEffect } from '../../core/store/call-effect';
import { ProfileService } from './profile.service';
import { ProfileActions } from './profile.slice';

@Service()
export class ProfileEffects {
  private readonly profileService = inject(ProfileService);

  readonly setTaxFileNumber$ = callEffect(
    ProfileActions.setTfn,
    exhaustMap,
    ({ payload }) => this.profileService.setTaxFileNumber(payload),
    {
      success: () => ProfileActions.setTfnInfoSuccess(),
      failure: (payload) => ProfileActions.setTfnInfoError({ payload }),
    },
  );

  readonly setTfnExemptionReason$ = callEffect(
    ProfileActions.setTfnExemptionReason,
    exhaustMap,
    () => this.profileService.setTfnExemptionReason(),
    {
      success: () => ProfileActions.setTfnInfoSuccess(),
      failure: (payload) => ProfileActions.setTfnInfoError({ payload }),
    },
  );

  readonly getTfnStatus$ = callEffect(
    ProfileActions.getTfnStatus,
    switchMap,
    () => this.profileService.getTfnStatus(),
    {
      success: ({ isTfnSupplied, taxFileNumberStatus }) => {
        const isMissing = isTfnSupplied === 'false' && taxFileNumberStatus === 'Not Quoted';
        return isMissing
          ? ProfileActions.getTfnStatusSuccess({ payload: false })
          : [
              ClientStorageActions.setClientStorageItems({ payload: { isTfnSupplied: true } }),
              ProfileActions.getTfnStatusSuccess({ payload: true }),
            ];
      },
      failure: (payload) => ProfileActions.getTfnStatusError({ payload }),
    },
  );
}
