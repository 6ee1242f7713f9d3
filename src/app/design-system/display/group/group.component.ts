import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';
import { GroupHeadingSize } from '../../../core/model/widgets';

/** A section of a page under an optional heading, which can stay pinned while its content scrolls. */
@Component({
  selector: 'zt-group',
  encapsulation: ViewEncapsulation.None,
  template: `
    <section class="zt-group" [class.zt-group--lowered]="loweredGroup() && !groupHeading()">
      @if (showHeading() && groupHeading()) {
        <h2
          class="zt-group__heading"
          [class.zt-group__heading--background]="headingBackground()"
          [class.zt-group__heading--grey]="headingGrey()"
          [class.zt-group__heading--small]="headingSize() === sizes.Small"
          [class.zt-group__heading--medium]="headingSize() === sizes.Medium"
          [class.zt-group__heading--sticky]="stickyHeading()"
          [class.zt-group__heading--bold]="headingWeightBold()"
          [class.zt-group__heading--regular]="headingWeightRegular()"
        >
          {{ groupHeading() }}
          <ng-content select="[zt-group-heading-end]" />
        </h2>
      }
      <ng-content />
    </section>
  `,
  styleUrl: './group.component.scss',
})
export class GroupComponent {
  readonly groupHeading = input<string | null>();
  readonly showHeading = input(true);
  readonly stickyHeading = input(true);
  readonly headingWeightBold = input(false, { transform: booleanAttribute });
  readonly headingWeightRegular = input(false, { transform: booleanAttribute });
  readonly headingSize = input<GroupHeadingSize>(GroupHeadingSize.Regular);
  /** More space above a group without heading. */
  readonly loweredGroup = input(false, { transform: booleanAttribute });
  /** The page's background behind the heading, so that content scrolls under it. */
  readonly headingBackground = input(true);
  readonly headingGrey = input(false, { transform: booleanAttribute });

  protected readonly sizes = GroupHeadingSize;
}
