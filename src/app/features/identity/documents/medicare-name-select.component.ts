import { Component } from '@angular/core';
import {
  selectTemplate,
  SelectViewComponent,
} from '../../../design-system/inputs/select/select-view.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';

/** How the customer's name is printed on the card; the options are `buildMedicareNameOptions`. */
@Component({
  selector: 'zt-medicare-name-select',
  imports: [SelectViewComponent],
  template: selectTemplate,
})
export class MedicareNameSelectComponent extends SelectComponent {
  constructor() {
    super();
    this.preset({
      label: 'Name on your medicare card',
      placeholder: 'Select title',
      id: 'nameOnCard',
    });
  }
}
