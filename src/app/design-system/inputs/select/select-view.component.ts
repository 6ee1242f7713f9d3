import { Component, ElementRef, input, viewChild, ViewEncapsulation } from '@angular/core';
import { IconComponent } from '../../foundation/icon/icon.component';
import { FieldErrorComponent } from '../error-message/field-error.component';
import type { SelectComponent } from './select.component';

/** The template of every select field. */
export const selectTemplate = '<zt-select-view [field]="this" />';

/** What every select field looks like, in both form themes. Pages use `zt-select` or a ready-made field. */
@Component({
  selector: 'zt-select-view',
  imports: [FieldErrorComponent, IconComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './select-view.component.html',
  styleUrl: './select-view.component.scss',
})
export class SelectViewComponent {
  readonly field = input.required<SelectComponent>();

  readonly toggle = viewChild.required<ElementRef<HTMLElement>>('toggle');
  readonly emptyFocus = viewChild.required<ElementRef<HTMLElement>>('emptyFocus');
}
