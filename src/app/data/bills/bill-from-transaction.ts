import { stringHelpers } from '../../core/helpers/string-helpers';
import type { Transaction, TransactionMerchant } from '../transactions/transaction';
import type { Bill } from './bill';
import { BillType } from './bills';

/** A payment as the beginning of a bill: the customer adds how often it comes. */
export function transactionToBill(
  transaction: Transaction,
  customerId: string,
  bankName: string,
): Bill {
  const { accountId, bankId, completed, id, lwc, shortDescription, value } = transaction;
  return {
    name: shortDescription ?? '',
    ...(lwc && merchantOf(lwc)),
    accountId,
    amount: Math.abs(Number(value?.amount ?? 0)),
    bankId: Number(bankId),
    bankName,
    customerId,
    date: completed ?? null,
    frequency: null,
    transactionId: id,
    type: BillType.TRANSACTION,
  };
}

const merchantLogosPath = '/assets/images/light/merchant-logos/';

function merchantOf(merchant: TransactionMerchant): Partial<Bill> {
  const { circularLogoLight, squareLogoLight, lwcCircularLogo, lwcSquareLogo } = merchant;
  const { isSensitive, merchantGuid, merchantName } = merchant;
  const logo = circularLogoLight || squareLogoLight || lwcCircularLogo || lwcSquareLogo;
  if (isSensitive || !(logo || merchantName)) {
    return {};
  }
  return {
    iconUrl: logo || merchantLogosPath + stringHelpers.toImageName(merchantName!),
    merchantUuid: merchantGuid,
    ...(merchantName && { name: merchantName }),
  };
}
