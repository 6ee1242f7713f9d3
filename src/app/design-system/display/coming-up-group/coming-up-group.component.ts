/*
 * Lists upcoming payments as tiles under a heading, each with an optional button below it. The
 * input is turned into an array that may be empty, and that array decides both whether the host is
 * hidden and whether anything is rendered. Display flags go straight through to the tiles. A tap
 * on a tile or its button comes back up as an event with the record of that row, so the caller
 * needs no lookup.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { GroupHeadingSize } from '../../../core/model/widgets';
import { Account } from '../../../data/accounts/account';
import { ComingUpTileComponent } from '../coming-up-tile/coming-up-tile.component';
import { PaymentToShow } from '../coming-up-tile/upcoming-payment';
import { GroupComponent } from '../group/group.component';
import { ListButtonComponent } from '../list-button/list-button.component';

/** A row below each payment, such as one that reschedules it. */
export interface ListButtonOptions {
  /**
   * Projected into the button as its content, while the other texts and flags go in as inputs.
   */
  copy: string;
  iconName?: string;
  /**
   * Left out, it counts as false.
   */
  iconLeft?: boolean;
  variant?: string;
  secondaryCopy?: string;
}

/** Payments to come under one heading. The events carry the caller's own records. */
@Component({
  selector: 'zt-coming-up-group',
  encapsulation: ViewEncapsulation.None,
  imports: [ComingUpTileComponent, GroupComponent, ListButtonComponent],
  host: { '[hidden]': '!payments().length' },
  template: `
    @if (payments().length) {
      <zt-group
        class="zt-coming-up-group"
        headingGrey
        headingWeightBold
        [groupHeading]="groupHeading()"
        [headingSize]="headingSize"
      >
        <ul class="zt-coming-up-group__list">
          @for (payment of payments(); track payment) {
            <li class="zt-coming-up-group__item">
              <zt-coming-up-tile
                [upcomingPayment]="payment"
                [displayDays]="displayDays()"
                [displayFromAccount]="displayFromAccount()"
                [horizontalPadding]="horizontalPaddingOnComingUpTile()"
                (itemClicked)="itemClicked.emit(payment)"
              >
                @if (listButtonOptions(); as button) {
                  <zt-list-button
                    class="zt-coming-up-group__list-button"
                    [iconName]="button.iconName"
                    [iconLeft]="!!button.iconLeft"
                    [variant]="button.variant"
                    [secondaryCopy]="button.secondaryCopy"
                    (buttonClick)="listButtonClicked.emit(payment)"
                  >
                    <span class="zt-coming-up-group__list-button-copy">{{ button.copy }}</span>
                  </zt-list-button>
                }
              </zt-coming-up-tile>
            </li>
          }
        </ul>
      </zt-group>
    }
  `,
  styles: `
    @use '../../../../styles/hairline' as *;

    zt-coming-up-group:not([hidden]) {
      display: block;
    }
    .zt-coming-up-group__list {
      margin: 0;
      padding: 0;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
      list-style: none;
    }
    .zt-coming-up-group__item {
      display: flow-root;
    }
    .zt-coming-up-group__item + .zt-coming-up-group__item {
      @include hairline(calc(var(--zt-gutter) + 54px));
    }
    .zt-coming-up-group__list-button {
      margin-bottom: var(--zt-space-3);
      border-radius: var(--zt-radius-control);
    }
  `,
})
export class ComingUpGroupComponent<T extends PaymentToShow> {
  /**
   * Null and undefined are treated as an empty list: the host gets the hidden attribute and no
   * heading appears.
   */
  readonly upcomingPayments = input<readonly T[] | null>();
  readonly groupHeading = input('');
  /**
   * With booleanAttribute the bare attribute in a template is enough to turn it on.
   */
  readonly displayDays = input(false, { transform: booleanAttribute });
  readonly displayFromAccount = input(false, { transform: booleanAttribute });
  /**
   * Has no such transform, so it takes a bound boolean and not a bare attribute.
   */
  readonly horizontalPaddingOnComingUpTile = input(true);
  /**
   * One set of options serves all rows. Without it no row has a button.
   */
  readonly listButtonOptions = input<ListButtonOptions>();
  /** Taken for callers that have them at hand; nothing here shows them. */
  readonly internalAccounts = input<readonly Account[]>();

  /**
   * The tile's own event carries nothing; the template adds the payment of the row, in the type T
   * that the caller passed in.
   */
  readonly itemClicked = output<T>();
  readonly listButtonClicked = output<T>();

  /**
   * A field because the template can reach members of the class only, not imported names.
   */
  protected readonly headingSize = GroupHeadingSize.Medium;
  /**
   * Copies the array but not the records. The rows are tracked by record identity, so a reload
   * with new objects builds new rows, while the same objects in another order are only moved.
   */
  protected readonly payments = computed(() => [...(this.upcomingPayments() ?? [])]);
}
