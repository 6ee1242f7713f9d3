/*
 * Draws one achievement category as a button with its progress. The page hands in the category's
 * data and whether it is done; completeness and the progress text are computed from the step
 * counts. The template tests for expired first, then for complete, and otherwise shows a bar
 * graph. A tap isn't handled here but passed on through tileClick.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import type { AchievementCategoryTileData } from '../../../data/achievements/achievement';
import { AchievementCategoryIds } from '../../../data/achievements/achievements';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { stepsText } from './steps-text';

/** A group of small tasks, and how many of them are done. The tile around it comes from the page. */
@Component({
  selector: 'zt-achievement-category-tile',
  imports: [BadgeComponent, BarGraphComponent, IconComponent, ImgComponent],
  template: `
    <button
      type="button"
      role="link"
      [class.done]="isDone() && !data().isExpired"
      [disabled]="isDone()"
      (click)="tileClick.emit()"
    >
      <zt-img
        zt-automation-id="zt-achievement-category-tile-image"
        [class.grey]="!isComplete() || data().isExpired"
        [image]="data().imageName"
      />
      <span class="texts">
        <span class="h4 title">
          {{ data().tileHeader }}
          @if (!isDone()) {
            <zt-icon iconName="chevron-right" />
          }
        </span>
        <span class="font-secondary">{{ data().tileSubtitle }}</span>
        @if (data().isExpired) {
          <zt-badge label="Expired" fontSize="small" theme="grey" [isCapitalized]="false" />
        } @else if (isComplete()) {
          <span class="progress font-secondary">
            <zt-icon iconName="check-filled" />
            {{ steps() }}
          </span>
        } @else {
          <zt-bar-graph
            allowEmptyBar
            color="success"
            graphHeight="small"
            [value]="data().completedStepCount"
            [maxValue]="data().totalStepCount"
            [showMaxValueText]="false"
            [showValueText]="false"
          />
          <span class="font-secondary">{{ steps() }}</span>
        }
      </span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      gap: var(--zt-space-4);
      width: 100%;
      height: 100%;
      padding: var(--zt-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;

      &:active {
        opacity: 0.6;
      }
    }

    zt-img {
      flex: none;
      width: 56px;
    }

    .grey {
      filter: grayscale(1);
    }

    .done {
      opacity: 0.7;

      .font-secondary {
        color: inherit; // or it would be too pale
      }
    }

    .title {
      display: flex;
      gap: var(--zt-space-2);
      justify-content: space-between;

      zt-icon {
        color: var(--zt-text-secondary);
        font-size: 0.875rem;
      }
    }

    .texts {
      display: grid;
      flex: 1;
      gap: var(--zt-space-1);
      align-content: start;
    }

    zt-bar-graph {
      margin-block: var(--zt-space-2) var(--zt-space-1);
    }

    zt-badge {
      justify-self: start;
    }

    .progress {
      display: flex;
      gap: var(--zt-space-1);
      align-items: center;

      zt-icon {
        color: var(--zt-success);
        font-size: 1.25rem;
      }
    }
  `,
})
export class AchievementCategoryTileComponent {
  /**
   * Required: reading it before the page has bound it throws. Here it is read only in the template
   * and in computed signals, which run later.
   */
  readonly data = input.required<AchievementCategoryTileData>();
  /**
   * Separate from isComplete. This one disables the button and hides the chevron, while the step
   * counts choose between check mark and bar. With 4 of 4 steps and isDone false the tile shows
   * the check mark and can still be tapped. Thanks to the transform, the bare attribute counts as
   * true.
   */
  readonly isDone = input(false, { transform: booleanAttribute });

  /**
   * A disabled button fires no click, so nothing is emitted while isDone is true.
   */
  readonly tileClick = output<void>();

  /**
   * Plain equality: 3 of 4 is false, 4 of 4 is true, and so is 0 of 0. Expiry plays no part here;
   * the template tests it first, so an expired tile with all its steps done still shows the badge
   * and a grey image.
   */
  protected readonly isComplete = computed(
    () => this.data().completedStepCount === this.data().totalStepCount,
  );
  /**
   * The referral campaign counts purchases, other categories count steps. With 2 of 5 done in the
   * campaign, stepsText() gets 2, 5 and "purchase"; the unit is handed over in the singular.
   */
  protected readonly steps = computed(() => {
    const { categoryId, completedStepCount, totalStepCount } = this.data();
    const unit = categoryId === AchievementCategoryIds.campaignReferral ? 'purchase' : 'step';
    return stepsText(completedStepCount, totalStepCount, unit);
  });
}
