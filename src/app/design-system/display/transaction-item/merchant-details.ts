import { TransactionMerchant } from '../../../data/transactions/transaction';

/** Whether a look-up found a name or a logo that may be shown. */
export function hasMerchantDetails(merchant: TransactionMerchant | undefined): boolean {
  return (
    !!merchant &&
    !merchant.isSensitive &&
    !!(
      merchant.merchantName ||
      merchant.circularLogoLight ||
      merchant.squareLogoLight ||
      merchant.lwcCircularLogo ||
      merchant.lwcSquareLogo
    )
  );
}
