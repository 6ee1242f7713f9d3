import { Component, input, output, signal } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';

export interface PickerItem {
  /** The value stands for itself if there is none. */
  label?: string;
  value: string | number;
}

/** A wheel with one column. `valueChange` carries the wheel's own event: the choice is its `detail.value`. */
@Component({
  selector: 'zt-picker',
  imports: [IconComponent, IonPicker, IonPickerColumn, IonPickerColumnOption, LinkComponent],
  template: `
    <ion-picker
      [class.has-keyboard]="hasKeyboard()"
      (focusin)="showFocus($event)"
      (focusout)="hasKeyboard.set(false)"
    >
      <ion-picker-column
        [attr.aria-label]="label()"
        [value]="value() ?? undefined"
        (ionChange)="valueChange.emit($event)"
      >
        @for (item of items(); track item.value) {
          <ion-picker-column-option [value]="item.value">
            {{ item.label ?? item.value }}
          </ion-picker-column-option>
        }
      </ion-picker-column>
    </ion-picker>
    @if (action(); as action) {
      <footer>
        <zt-link [hasIcon]="false" (linkClick)="actionClick.emit()">
          {{ action.text }}
          <zt-icon [iconName]="action.icon" [isLarge]="true" />
        </zt-link>
      </footer>
    }
  `,
  styleUrl: './picker.component.scss',
})
export class PickerComponent {
  readonly items = input.required<PickerItem[]>();
  /** A link below the wheel. */
  readonly action = input<{ text: string; icon: string } | null>(null);
  readonly value = input<PickerItem['value'] | null | undefined>('');
  /** For screen readers. */
  readonly label = input('Select a value');

  readonly valueChange = output<CustomEvent<{ value?: PickerItem['value'] }>>();
  readonly actionClick = output<void>();

  protected readonly hasKeyboard = signal(false);

  /** The wheel is inside of Ionic's column, which shows no ring. */
  protected showFocus(event: Event): void {
    this.hasKeyboard.set((event.composedPath()[0] as Element).matches(':focus-visible'));
  }
}
