import { Component, input } from '@angular/core';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';

export interface Figure {
  label: string;
  /** Stands out. Null while it is still loading. */
  amount?: string | null;
  /** Further lines, separated by line breaks. */
  text?: string;
}

/** A tile of labels with their amounts or texts. What stands between its tags comes below them. */
@Component({
  selector: 'mb-figures',
  imports: [SkeletonComponent],
  template: `
    @if (heading()) {
      <h2 class="h3">{{ heading() }}</h2>
    }
    <dl>
      @for (figure of figures(); track figure.label) {
        <div>
          <dt>{{ figure.label }}</dt>
          <dd>
            @if (figure.amount === null) {
              <zt-skeleton type="Text" />
            } @else if (figure.amount) {
              <span class="amount">{{ figure.amount }}</span>
            }
            @if (figure.text) {
              <span class="text">{{ figure.text }}</span>
            }
          </dd>
        </div>
      }
    </dl>
    <ng-content />
  `,
  styleUrl: './figures.component.scss',
})
export class FiguresComponent {
  readonly heading = input<string>();
  readonly figures = input<readonly Figure[]>([]);
}
