import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, computed, input } from '@angular/core';
import {
  BasicSkeletonPlaceholders,
  ComponentsPlaceholders,
  DashboardModules,
} from '../../../core/model/widgets';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';

/** Holds the place of what is still loading, in its shape. Hidden from screen readers. */
@Component({
  selector: 'zt-skeleton',
  imports: [ButtonComponent, IconComponent, NgTemplateOutlet],
  templateUrl: './skeleton.component.html',
  styleUrl: './skeleton.component.scss',
})
export class SkeletonComponent {
  /** `ComingUp` and `Offers` have no shape. */
  readonly type = input<DashboardModules | ComponentsPlaceholders | BasicSkeletonPlaceholders>(
    BasicSkeletonPlaceholders.Text,
  );
  /** A title bar above the shape. */
  readonly displayHeader = input(false, { transform: booleanAttribute });
  /** Width of the title bar in characters. */
  readonly headerLength = input<number>();
  /** How many cards, rows or bars the shapes that have them draw. */
  readonly repeat = input(5);

  protected readonly headerWidth = computed(() => `${this.headerLength() || 15}ch`);
  protected readonly indices = computed(() => Array.from({ length: this.repeat() }, (_, i) => i));
}
