import { Component, input, ViewEncapsulation } from '@angular/core';
import { FieldErrorComponent } from '../error-message/field-error.component';
import type { SearchFieldComponent } from './search-field.component';

/** The template of every search field. */
export const searchFieldTemplate = '<zt-search-field-view [field]="this" />';

/** What every search field looks like: a select field. Pages use a ready-made field. */
@Component({
  selector: 'zt-search-field-view',
  imports: [FieldErrorComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './search-field-view.component.html',
  styleUrl: '../select/select-view.component.scss',
})
export class SearchFieldViewComponent {
  readonly field = input.required<SearchFieldComponent>();
}
