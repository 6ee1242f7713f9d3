import { Component } from '@angular/core';
import { Gender } from '../../../core/model/question-options';
import { selectTemplate, SelectViewComponent } from './select-view.component';
import { SelectComponent } from './select.component';

@Component({
  selector: 'zt-gender-select',
  imports: [SelectViewComponent],
  template: selectTemplate,
})
export class GenderSelectComponent extends SelectComponent {
  constructor() {
    super();
    this.preset({
      label: 'Gender',
      id: 'gender',
      options: [Gender.female, Gender.male, Gender.unspecified],
      placeholder: 'Gender',
    });
  }
}
