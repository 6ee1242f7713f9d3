import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { formatters } from '../../../core/helpers/formatters';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { HomeActionType, type HomeToDo } from '../../../data/insights/home-to-dos';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ForceUpgradeService, SignOnType } from '../../upgrade/public-widgets';
import type { HomeToDoTile } from './to-do-tile';

type Tile = Omit<HomeToDoTile, 'id' | 'name'>;

interface ToDoKind {
  /** Null where there is nothing to do after all. */
  tile: (todo: HomeToDo) => Tile | null;
  /** The app itself asks for it while this is true; nobody can dismiss it. Read as signals are. */
  isAsked?: () => boolean;
}

/**
 * What can be asked of the customer, by the action's name; the back end's other ones are not shown. The page
 * that a new one leads to brings its entry: a function that runs in an injection context.
 */
export const toDoKinds: Partial<Record<HomeActionType, () => ToDoKind>> = {
  FUND_ACTION: fundAccount,
  BONUS_INTEREST_ACTION: () => ({
    tile: ({ actionMetadata }) => ({
      icon: 'promo-bonus',
      linkIcon: 'thumb-up',
      message: `To get bonus interest, put ${currencyHelpers.formatToCurrency(actionMetadata?.amount)} into any of your Moravel accounts by the end of the month.`,
    }),
  }),
  FORCEUPGRADEIOS: () =>
    upgrade('isIosNative', {
      linkText: 'About this update',
      message: 'Update your device to iOS 16 or higher to keep using the Moravel app',
    }),
  FORCEUPGRADEIOSDEVICE: () =>
    upgrade(
      'isIosNative',
      {
        linkText: 'About this upgrade',
        message: 'Upgrade your device to continue using the Moravel app',
      },
      false,
    ),
  FORCEUPGRADEANDROID: () =>
    upgrade('isAndroidNative', {
      linkText: 'About this update',
      message: 'Update your device to Android 9 or higher to keep using the Moravel app',
    }),
};

function fundAccount(): ToDoKind {
  const accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  const actionSheetService = inject(ActionSheetService);
  const clipboardService = inject(ClipboardService);

  const showFundActions = (bsb: string, accountNumber: string) => {
    const copy = (text: string, value: string, copied: string, doNotDismiss: boolean) => ({
      text,
      value,
      doNotDismiss,
      handler: () => void clipboardService.copyToClipboard(copied),
    });
    void actionSheetService.create({
      actionSheetId: 'copy-account-details',
      title: 'Copy account details',
      hideTitle: true,
      items: [
        copy('Copy BSB', 'bsb', bsb, true),
        copy('Copy account number', 'accountNumber', accountNumber, true),
        copy('Copy both', 'both', `${bsb} ${accountNumber}`, false),
      ],
    });
  };

  return {
    tile: ({ actionMetadata: { bsb = '', accountNumber = '' } = {} }) => {
      const account = accounts().find(({ number }) => number === accountNumber);
      const name = account?.type === AccountType.Bills ? 'Bills' : 'Spend';
      return {
        highPriority: true,
        linkText: 'Copy account details',
        message: `Transfer some money into your ${name} account.`,
        messageTwo: `BSB ${formatters.formatBsbNumber(bsb)}&nbsp;&nbsp; Acc ${formatters.formatAccountNumber(accountNumber)}`,
        action: () => showFundActions(bsb, accountNumber),
      };
    },
  };
}

/** Days before the app leaves a phone out, from which on it says so here. */
const upgradeNoticeDays = 60;

function upgrade(
  system: 'isIosNative' | 'isAndroidNative',
  texts: Pick<HomeToDoTile, 'linkText' | 'message'>,
  forCompatibleDevice = true,
): ToDoKind {
  const appMetadataService = inject(AppMetadataService);
  const forceUpgradeService = inject(ForceUpgradeService);
  const check = () => forceUpgradeService.checkCompatibilities(SignOnType.LOGIN);
  return {
    isAsked: () => {
      check();
      const { countdown = Infinity, isCompatibleDevice } = forceUpgradeService;
      return (
        appMetadataService.metadata[system] &&
        countdown <= upgradeNoticeDays &&
        isCompatibleDevice === forCompatibleDevice
      );
    },
    tile: () => ({
      ...texts,
      cannotDismiss: true,
      icon: 'alert',
      action: () => void forceUpgradeService.showSoftBlockModal(check()),
    }),
  };
}
