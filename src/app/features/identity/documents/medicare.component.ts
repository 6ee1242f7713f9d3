/*
 * Asks for what is printed on a Medicare card. The colour toggle writes into the shared form
 * group, and `colour` reads it back to choose the picture and the shape of the expiry date.
 * Picture and date input are absent until a colour is known. The names on offer come from the
 * customer's own name, while the other fields depend on neither.
 */
import { Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { InputType } from '../../../core/model/input-kinds';
import { FormTheme } from '../../../core/model/widgets';
import {
  buildMedicareNameOptions,
  CustomerName,
  MedicareCardColour,
} from '../../../data/identity-documents/medicare';
import { ToggleButtonComponent } from '../../../design-system/display/toggle-button/toggle-button.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { DateExpiryInputComponent } from '../../../design-system/inputs/date-inputs/date-expiry-input.component';
import { MedicareInputComponent } from '../../../design-system/inputs/identity-inputs/medicare-input.component';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import { controlValue } from './control-value';
import { DocumentImageComponent } from './document-image.component';
import { MedicareNameSelectComponent } from './medicare-name-select.component';

/**
 * Typed as a full `Record`, so a colour added to the enum does not compile until it has a picture
 * here.
 */
const imageOf: Record<MedicareCardColour, AssetImage> = {
  [MedicareCardColour.green]: AssetImage.medicareGreen,
  [MedicareCardColour.yellow]: AssetImage.medicareYellow,
  [MedicareCardColour.blue]: AssetImage.medicareBlue,
};

@Component({
  selector: 'zt-medicare',
  imports: [
    DateExpiryInputComponent,
    DocumentImageComponent,
    InputComponent,
    MedicareInputComponent,
    MedicareNameSelectComponent,
    ToggleButtonComponent,
  ],
  template: `
    <zt-toggle-button
      id="cardColour"
      label="Medicare card colour"
      size="large"
      [theme]="toggleTheme"
      [styleLabelAsInputLabel]="true"
      [options]="colours"
      [controlGroup]="controlGroup()"
    />
    @if (colour(); as colour) {
      <mb-document-image [image]="images[colour]" alt="Where the card number stands" />
    }
    <zt-medicare-input [controlGroup]="controlGroup()" />
    <zt-medicare-name-select [options]="names()" [controlGroup]="controlGroup()" />
    <zt-input
      id="referenceNumber"
      label="Position on the card"
      labelForError="your position as shown on your medicare card"
      [inputType]="digits"
      [maxLength]="2"
      [controlGroup]="controlGroup()"
    />
    <!-- The date takes its form from the colour, also the one that was typed before. -->
    @if (colour(); as colour) {
      <zt-date-expiry-input
        label="Valid to"
        labelForError="your medicare card expiry number"
        [hasDays]="colour !== green"
        [hintText]="colour === green ? '(MM/YYYY)' : '(DD/MM/YYYY)'"
        [controlGroup]="controlGroup()"
      />
    }
  `,
  styles: `
    zt-toggle-button {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class MedicareComponent {
  readonly controlGroup = input.required<FormGroup>();
  readonly customerName = input<CustomerName | null>(null);

  /**
   * Compared with `colour` in the template: green turns the day off and hints at (MM/YYYY), while
   * yellow and blue ask for (DD/MM/YYYY).
   */
  protected readonly green = MedicareCardColour.green;
  protected readonly digits = InputType.numberOnly;
  protected readonly toggleTheme = FormTheme.RadioToggle;
  protected readonly images = imageOf;
  /**
   * The values are what the form stores under `cardColour`, and they are also the keys of
   * `imageOf`. The labels can change freely, but the values have to match stored answers.
   */
  protected readonly colours = [
    { label: 'Green', value: MedicareCardColour.green },
    { label: 'Yellow', value: MedicareCardColour.yellow },
    { label: 'Blue', value: MedicareCardColour.blue },
  ];

  /**
   * Null at first, even for a card typed before, because the form is read through an observable.
   * The date input waits for it and so starts with the right shape.
   */
  protected readonly colour = controlValue<MedicareCardColour>(this.controlGroup, 'cardColour');
  /**
   * Built again whenever the customer's name changes. The form's `nameOnCard` holds the chosen
   * middle name or `medicareNoMiddleName`, not the full printed name; `documentOf` puts that
   * together later.
   */
  protected readonly names = computed(() => buildMedicareNameOptions(this.customerName()));
}
