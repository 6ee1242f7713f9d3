import { Component } from '@angular/core';
import { addressValidator } from '../../../data/addresses/address-validator';
import {
  searchFieldTemplate,
  SearchFieldViewComponent,
} from '../search-field/search-field-view.component';
import { SearchFieldComponent } from '../search-field/search-field.component';
import { AddressSearchPage } from './address-search.page';

/**
 * A postal address, found in the bank's register or typed by hand. `config` takes an
 * `AddressSearchConfig`. The page's route needs `provideAddressState()`.
 */
@Component({
  selector: 'zt-address',
  imports: [SearchFieldViewComponent],
  template: searchFieldTemplate,
})
export class AddressComponent extends SearchFieldComponent {
  constructor() {
    super();
    this.preset({
      text: 'Find your residential address',
      id: 'address',
      modalPage: AddressSearchPage,
      controlValueProp: 'addressString',
    });
    this.addValidator('address', addressValidator);
  }
}
