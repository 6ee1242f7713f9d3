import { inject, Pipe, PipeTransform } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { FeatureFlagDefaultValue } from '../../../core/model/app-constants';
import { BankProviderId } from '../../../data/accounts/accounts';
import { AssetImage } from '../../foundation/assets/asset-image';

const bankLogos: Record<string, AssetImage> = {
  [BankProviderId.Moravel2]: AssetImage.accountsTessalyLogo,
  [BankProviderId.StGeorge]: AssetImage.accountsBankStGeorgeLogo,
  [BankProviderId.MacquarieBank]: AssetImage.accountsBankMacquarieLogo,
  [BankProviderId.Moravel1]: AssetImage.accountsBankMoravelLogo,
  [BankProviderId.Moravel1Ferrow]: AssetImage.accountsBankMoravelLogo,
  [BankProviderId.Zip]: AssetImage.accountsBankZipLogo,
  [BankProviderId.CBA]: AssetImage.accountsBankCbaLogo,
  [BankProviderId.ING]: AssetImage.accountsBankIngLogo,
  [BankProviderId.Suncorp]: AssetImage.accountsBankSuncorpLogo,
  [BankProviderId.Westpac]: AssetImage.accountsBankWestpacLogo,
  [BankProviderId.ANZ]: AssetImage.accountsBankAnzLogo,
  [BankProviderId.Bankwest]: AssetImage.accountsBankBankwestLogo,
  [BankProviderId.Quorrel]: AssetImage.accountsBankQuorrelLogo,
};

/** The logo of an account's bank, unless the back end keeps that logo hidden. */
@Pipe({ name: 'bankLogo' })
export class BankLogoPipe implements PipeTransform {
  private readonly featureFlags = inject(FeatureFlagService);

  transform(providerId: string | null | undefined, useAlternative = false): AssetImage | undefined {
    // Ids joined by "|". The empty text hides no logo.
    const hidden = this.featureFlags.getFeatureFlagValue(
      'bankLogoHiddenIds',
      FeatureFlagDefaultValue.hideAllBankLogos,
    );
    if (
      !providerId ||
      hidden.includes(FeatureFlagDefaultValue.hideAllBankLogos) ||
      hidden.split('|').includes(providerId)
    ) {
      return undefined;
    }
    if (useAlternative && providerId === BankProviderId.MacquarieBank) {
      return AssetImage.accountsBankMacquarieAltLogo;
    }
    return bankLogos[providerId] ?? AssetImage.accountsBankDefaultLogo;
  }
}
