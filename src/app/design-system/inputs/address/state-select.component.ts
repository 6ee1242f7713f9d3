/*
 * Presets a select with the values of `AustralianState`, so a new entry there becomes an option
 * here.
 */
import { Component } from '@angular/core';
import { AustralianState } from '../../../data/addresses/addresses';
import { selectTemplate, SelectViewComponent } from '../select/select-view.component';
import { SelectComponent } from '../select/select.component';

@Component({
  selector: 'zt-state-select',
  imports: [SelectViewComponent],
  template: selectTemplate,
})
export class StateSelectComponent extends SelectComponent {
  constructor() {
    super();
    // Runs in the constructor, so what a page binds later wins. The id is also the control's name
    // in the group.
    this.preset({
      label: 'State or territory',
      placeholder: 'State or territory',
      id: 'state',
      options: Object.values(AustralianState),
    });
  }
}
