/*
 * Gathers checkboxes, a radio group and list switches on one page. The form fields hang on two
 * groups that start out empty, and a button marks both so that unanswered fields can show their
 * errors. The switches stand outside the forms, and the first of them is driven by a signal.
 */
import { Component, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { CheckboxGroupComponent } from '../../design-system/display/checkbox-group/checkbox-group.component';
import { CheckboxComponent } from '../../design-system/display/checkbox/checkbox.component';
import { ListSwitchComponent } from '../../design-system/display/list-switch/list-switch.component';
import { RadioGroupComponent } from '../../design-system/display/radio-group/radio-group.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

/**
 * The radio options give their text in two ways, as label in the first and as name in the second,
 * so both shapes are on show.
 */
@Component({
  selector: 'story-selection',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    CheckboxGroupComponent,
    ListSwitchComponent,
    RadioGroupComponent,
  ],
  template: `
    <zt-checkbox id="terms" labelForError="Your consent" [controlGroup]="group">
      I have read the
      <a href="#">terms and conditions</a>
      and agree to get all letters by e-mail
    </zt-checkbox>
    <zt-checkbox id="round" label="Round" rounded [checked]="true" [controlGroup]="group" />
    <zt-checkbox id="off" label="Not available" [disabled]="true" [controlGroup]="group" />
    <zt-checkbox-group
      id="sources"
      label="Where does your money come from?"
      labelForError="A source"
      subLabel="Choose at least one"
      [controlGroup]="sources"
      [minimumSelectedItems]="1"
      [options]="[
        { id: 'work', label: 'Work', checked: false },
        { id: 'family', label: 'Family', checked: false },
      ]"
    />
    <zt-radio-group
      id="reason"
      label="Select a reason:"
      labelForError="a reason"
      [controlGroup]="group"
      [options]="[
        { label: 'I get a pension', value: 1 },
        { name: 'I am younger than 16 years and earn less than $420 a year', value: 2 },
      ]"
    />
    <zt-button isSecondary (buttonClick)="check()">Show what is missing</zt-button>
    <section>
      <zt-list-switch label="Lock card" [checked]="on()" (buttonClick)="on.set(!on())" />
      <zt-list-switch label="Being saved" loading />
      <zt-list-switch label="Not available" disabled />
    </section>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-5);
    }
    section {
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
    }
  `,
})
export class SelectionStory {
  /**
   * Shared by the single checkboxes and the radio group, which are told apart by their ids.
   */
  protected readonly group = new FormGroup({});
  /**
   * Holds the checkbox group alone, which keeps its rule of at least one choice apart from the
   * other fields.
   */
  protected readonly sources = new FormGroup({});
  /**
   * The click handler flips this signal, and the new value reaches the switch through checked.
   */
  protected readonly on = signal(true);

  /**
   * Marks both groups and the controls in them as touched and dirty. No value changes, so answers
   * already given are kept, and a second click has no further effect.
   */
  protected check(): void {
    for (const group of [this.group, this.sources]) {
      group.markAllAsTouched();
      group.markAllAsDirty();
    }
  }
}
