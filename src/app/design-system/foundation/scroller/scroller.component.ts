import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';

/** A row of tiles from edge to edge that scrolls sideways; the next tile peeks in. */
@Component({
  selector: 'zt-scroller',
  encapsulation: ViewEncapsulation.None,
  template: `
    <div
      class="zt-scroller-container"
      [class.zt-scroller-container__scrollbar-horizontal--hide]="hideHorizontalScrollBar()"
    >
      <ng-content />
    </div>
  `,
  styleUrl: './scroller.component.scss',
})
export class ScrollerComponent {
  readonly hideHorizontalScrollBar = input(false, { transform: booleanAttribute });
}
