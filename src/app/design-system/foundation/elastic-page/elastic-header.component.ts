import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import type { BadgeTheme } from '../../../core/model/widgets';
import { splitCents } from '../../display/money';
import { BankLogoPipe } from '../../display/pipes/bank-logo.pipe';
import { BadgeComponent } from '../badge/badge.component';
import { ImgComponent } from '../theme/img.component';
import { LogoComponent } from '../theme/logo.component';

export interface HeadingBadgeOptions {
  label?: string;
  theme?: BadgeTheme;
  isCapitalized?: boolean;
}

/** The large heading in the content of an elastic page; it fades out as the page scrolls. */
@Component({
  selector: 'zt-elastic-header',
  imports: [BadgeComponent, BankLogoPipe, ImgComponent, LogoComponent, NgTemplateOutlet],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './elastic-header.component.html',
  styleUrl: './elastic-header.component.scss',
})
export class ElasticHeaderComponent {
  readonly heading = input<string | null>();
  readonly preHeading = input<string | null>();
  /** The one big thing under the heading, usually an amount. */
  readonly mainText = input<string | null>();
  readonly subText = input<string | null>();
  readonly headerIsHidden = input(false, { transform: booleanAttribute });
  readonly showHeadingLogo = input(false, { transform: booleanAttribute });
  /** The bank of an account elsewhere: its logo stands above the heading. */
  readonly providerId = input<string | null>();
  readonly headingBadgeOptions = input<HeadingBadgeOptions | null>();

  /** The cents of an amount stand smaller, so that the dollars are read at a glance. */
  protected readonly mainParts = computed(() => splitCents(this.mainText() ?? ''));
}
