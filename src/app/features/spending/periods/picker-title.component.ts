import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** A title that says what is shown, and opens the choice of something else. */
@Component({
  selector: 'mb-picker-title',
  imports: [IconComponent],
  template: `
    <button type="button" (click)="pressed.emit()">
      <span class="h4">{{ text() }}</span>
      <zt-icon iconName="chevron-down" />
      <span class="sr-only">{{ action() }}</span>
    </button>
  `,
  styles: `
    button {
      display: inline-flex;
      gap: var(--zt-space-1);
      align-items: center;
      min-height: 44px;
      padding: 0;
      border: 0;
      background: none;
      color: var(--zt-link);
      text-align: start;
    }

    .h4 {
      font-weight: 600;
    }

    zt-icon {
      font-size: 0.875rem;
    }
  `,
})
export class PickerTitleComponent {
  readonly text = input.required<string>();
  /** What a tap does, for screen readers. */
  readonly action = input.required<string>();

  readonly pressed = output<void>();
}
