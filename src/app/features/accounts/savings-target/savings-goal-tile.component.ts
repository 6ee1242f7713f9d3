/*
 * Draws one target from a settings object that its parent has worked out: a headline, a progress
 * bar, the amount with its date, and the regular deposit. It keeps no state of its own, and flags
 * in the settings choose between the texts. Clicks on the options button and on the deposit link
 * are only reported, and the parent acts on them.
 */
import { LowerCasePipe } from '@angular/common';
import { booleanAttribute, Component, input, output } from '@angular/core';
import { format } from 'date-fns';
import { AmountSign } from '../../../core/model/money';
import { BarGraphColor, BarGraphHeight } from '../../../core/model/widgets';
import type { SavingsGoalTileSettings } from '../../../data/savings-goals/savings-goal-helper';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';
import { money } from '../../../design-system/display/money';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** How far a savings target is. Without settings there is nothing. */
@Component({
  selector: 'zt-savings-goal-tile',
  imports: [BarGraphComponent, ButtonComponent, IconComponent, LowerCasePipe],
  template: `
    @if (savingsGoalTileConfig(); as goal) {
      <section aria-labelledby="savings-goal-heading">
        <div class="top">
          <h2 id="savings-goal-heading" class="h3" zt-automation-id="savings-goal-tile-header">
            Your target
          </h2>
          <zt-button
            isTransparent
            noPadding
            ariaLabel="Target options"
            [isBlock]="false"
            (buttonClick)="tileClick.emit()"
          >
            <zt-icon iconName="dots" />
          </zt-button>
        </div>
        @if (goal.goalMet) {
          <p zt-automation-id="savings-goal-success-message">You did it! 🎉</p>
        } @else {
          <p zt-automation-id="savings-goal-remaining-message">
            <strong>{{ shown(goal.savingsGoal - goal.accountBalance) }}</strong>
            left to go
          </p>
        }
        <zt-bar-graph
          allowEmptyBar
          aria-hidden="true"
          [value]="goal.accountBalance"
          [maxValue]="goal.savingsGoal"
          [showAmountLabel]="false"
          [graphHeight]="barHeight"
          [color]="barColor"
          [showBarAnimation]="showBarAnimation() || !goal.goalMet"
        />
        <p class="bottom">
          @if (goal.shouldDisplayGoalDetails) {
            <span zt-automation-id="savings-goal-details">
              {{ shown(goal.savingsGoal) }} by {{ day(goal.dateToAchieve) }}
            </span>
          } @else {
            <span zt-automation-id="savings-goal-missed">Change your savings target?</span>
          }
          @if (goal.depositAmount !== null) {
            @if (goal.transferId && showLinkToScheduledTransfer()) {
              @if (goal.shouldDisplayGoalFrequency || !goal.shouldDisplayGoalDetails) {
                <zt-button
                  isLink
                  isSmall
                  iconLeft
                  noPadding
                  zt-automation-id="savings-goal-frequency-link"
                  [isBlock]="false"
                  (buttonClick)="transferFrequencyClicked.emit()"
                >
                  <zt-icon iconName="clock-recurring" />
                  {{ shown(goal.depositAmount) }} {{ goal.depositFrequency | lowercase }}
                </zt-button>
              }
            } @else if (goal.shouldDisplayGoalFrequency && goal.shouldDisplayGoalDetails) {
              <span zt-automation-id="savings-goal-frequency">
                {{ shown(goal.depositAmount) }} {{ goal.depositFrequency | lowercase }}
              </span>
            }
          }
        </p>
      </section>
    }
  `,
  styleUrl: './savings-goal-tile.component.scss',
})
export class SavingsGoalTileComponent {
  /**
   * The remaining amount is the target less the balance, so 1000 with 400 saved shows 600 left to
   * go; a met goal shows the success message instead. A null depositAmount hides the deposit
   * whatever the flags say, while 0 isn't treated as missing.
   */
  readonly savingsGoalTileConfig = input<SavingsGoalTileSettings | null>();
  /**
   * Makes a difference only for a met goal, because the bar of an unmet one is animated whatever
   * is passed. With booleanAttribute a bare attribute counts as true.
   */
  readonly showBarAnimation = input(true, { transform: booleanAttribute });
  /**
   * When this is true and the goal has a transfer id, the deposit is a link, shown if the
   * frequency is to be displayed or the goal details are not. Otherwise it is plain text, shown
   * only if both are to be displayed.
   */
  readonly showLinkToScheduledTransfer = input(true, { transform: booleanAttribute });

  readonly tileClick = output<void>();
  /**
   * Carries no data, so the parent has to know which transfer belongs to the tile.
   */
  readonly transferFrequencyClicked = output<void>();

  protected readonly barHeight = BarGraphHeight.Small;
  protected readonly barColor = BarGraphColor.purpleLighter;

  protected day(date: Date): string {
    // Gives a day without a leading zero, such as 5 Mar 2031.
    return format(date, 'd MMM y');
  }

  protected shown(amount: number): string {
    // The optional chaining covers the empty value that the input type allows, though the template
    // calls this only while settings are present.
    return money(amount, this.savingsGoalTileConfig()?.currency, AmountSign.none);
  }
}
