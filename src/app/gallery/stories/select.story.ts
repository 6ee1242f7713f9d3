/*
 * Draws the gender select and four setups of the general select once for each form theme. All
 * fields of a theme receive the same form group. The groups are marked dirty and touched after the
 * next render, so that the fields can show what they miss.
 */
import { Component } from '@angular/core';
import { GenderSelectComponent } from '../../design-system/inputs/select/gender-select.component';
import { SelectComponent } from '../../design-system/inputs/select/select.component';
import { submittedForms } from './submitted-forms';

@Component({
  selector: 'story-select',
  imports: [GenderSelectComponent, SelectComponent],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-gender-select [controlGroup]="form.group" [theme]="form.theme" />
      <zt-select
        id="moneyIn"
        label="How much do you expect going in your account monthly?"
        placeholder="Amount"
        defaultValue="2"
        [options]="amounts"
        [required]="false"
        [displayOptional]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-select
        id="sourceOfFunds"
        label="What is the source of funds for your new accounts?"
        labelForError="source of funds"
        placeholder="Source of funds"
        subTitle="Select multiple if there is more than one"
        submitTitle="Save"
        [multiSelect]="true"
        [defaultValue]="[{ value: 'Salary' }, { value: 'Sale of a house or another asset' }]"
        [options]="funds"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-select
        id="accountUse"
        label="How will you use your accounts?"
        subLabel="E.g. To receive wages"
        labelForError="account use"
        placeholder="Account use"
        [multiSelect]="true"
        [options]="['Wages', 'Savings']"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-select
        id="state"
        label="State or territory"
        defaultValue="SA"
        [disabled]="true"
        [options]="['SA', 'VIC']"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
    }
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class SelectStory {
  /**
   * Must be called where injection is possible, because submittedForms registers an
   * afterNextRender callback. A field initialiser qualifies; an event handler would not.
   */
  protected readonly forms = submittedForms();
  /**
   * The template's default of "2" refers to value, not to text, so the field starts on "$1,000 to
   * $5,000". Changing the values here means changing that default too.
   */
  protected readonly amounts = [
    { text: 'Up to $1,000', value: '1' },
    { text: '$1,000 to $5,000', value: '2', textBottom: 'Most people choose this' },
    { text: 'More than $5,000', value: '3' },
  ];
  /**
   * Plain strings serve as options as well as objects do. Two of these are repeated word for word
   * in the template's default for the source of funds, so new wording has to go in both places.
   */
  protected readonly funds = ['Salary', 'Savings', 'Sale of a house or another asset', 'Gift'];
}
