import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { BadgeFontSize, BadgeTheme, InfoType } from '../../../core/model/widgets';
import { Account } from '../../../data/accounts/account';
import { AssetImage } from '../../foundation/assets/asset-image';
import { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { LoadingSpinnerComponent } from '../../foundation/animation/loading-spinner.component';
import { BreakAddressPipe } from '../../foundation/pipes/break-address.pipe';
import { TruncateWordsPipe } from '../../foundation/pipes/truncate-words.pipe';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { ImgComponent } from '../../foundation/theme/img.component';
import { AccountIconComponent } from '../account-icon/account-icon.component';
import { InfoBoxComponent } from '../info-box/info-box.component';
import { SwitchButtonComponent } from '../switch-button/switch-button.component';

/** One row. Callers add fields of their own, and get the same record back when it is chosen. */
export interface ListOption {
  /** Unique in the list. */
  id: string | number;
  text?: string;
  /** What screen readers hear in place of `text`. */
  textForScreenReaders?: string;
  textTwo?: string;
  textExtraMargin?: boolean;
  textRight?: string;
  /** Mark-up. */
  subText?: string;
  subTextWordLimit?: number;
  subTextHideOnMobile?: boolean;
  subTextIconLeftName?: string;

  isSwitchButton?: boolean;
  switchChecked?: boolean;
  isLoading?: boolean;
  loadingAnimation?: LottieAnimationFile;
  disabled?: boolean;

  /** Marks the row as a link for screen readers; the page navigates. */
  url?: string;
  icon?: string;
  bigIcon?: boolean;
  bigIconWithBg?: boolean;
  accountIconData?: Account;
  iconRight?: string;
  hideIconRight?: boolean;

  prefix?: string;
  prefixImage?: AssetImage;
  prefixImageAltText?: string;
  /** The prefix stands above the text instead of before it. */
  prefixTop?: boolean;
  postfixImage?: AssetImage;
  postfixImageAltText?: string;
  badgeOptions?: {
    label: string;
    fontSize?: BadgeFontSize;
    isCapitalized?: boolean;
    theme?: BadgeTheme;
  };

  infoBoxType?: InfoType;
  infoBoxTitle?: string;
  infoBoxMessage?: string;
  infoBoxPreText?: string;
}

/** The app's standard menu: rows that open something, and rows with a switch. The page acts on the chosen row. */
@Component({
  selector: 'zt-list-options',
  encapsulation: ViewEncapsulation.None,
  imports: [
    AccountIconComponent,
    BadgeComponent,
    BreakAddressPipe,
    ImgComponent,
    InfoBoxComponent,
    LoadingSpinnerComponent,
    RippleComponent,
    SwitchButtonComponent,
    TruncateWordsPipe,
  ],
  templateUrl: './list-options.component.html',
  styleUrl: './list-options.component.scss',
})
export class ListOptionsComponent<T extends ListOption> {
  readonly listOptions = input<readonly T[] | null>();
  readonly isClickable = input(true);
  readonly prefixClass = input('');
  readonly arrowPosition = input<'start' | 'center' | 'end'>('start');

  /** The row's own record; for a switch the new state is the opposite of its `switchChecked`. */
  readonly optionSelected = output<T>();

  /** Such as a phone number, of which some digits may be hidden: it never breaks. */
  protected isNumber({ text = '' }: T): boolean {
    return /^[+\dX -]+$/.test(text);
  }

  protected roleOf(option: T): string | null {
    if (!this.isClickable()) {
      return 'text';
    }
    return option.url ? 'link' : null;
  }
}
