import { Component, input } from '@angular/core';

/** A short form that screen readers speak in full: "BSB" as "BSB Number". What follows stands apart. */
@Component({
  selector: 'zt-abbreviation',
  template: `
    <span aria-hidden="true">{{ abbreviation() }}</span>
    <span class="sr-only">{{ titleForAbbreviation() }}</span>
    &ngsp;
  `,
})
export class AbbreviationComponent {
  readonly abbreviation = input<string>();
  readonly titleForAbbreviation = input<string>();
}
