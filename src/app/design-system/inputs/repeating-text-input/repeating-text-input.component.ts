/*
 * Shows one text field for each control of a form array and adds another on request. The array in
 * the group holds the names, and a signal holds a copy of its control list for the template. Each
 * change to the array therefore has to be followed by `showControls()`, or the new field doesn't
 * appear.
 */
import {
  afterNextRender,
  Component,
  inject,
  Injector,
  input,
  OnInit,
  signal,
  viewChildren,
} from '@angular/core';
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { InputComponent } from '../input/input.component';

/** A list of text fields that grows one by one. The group receives it as a form array. */
@Component({
  selector: 'zt-repeating-text-input',
  imports: [ButtonComponent, IconComponent, InputComponent],
  template: `
    <fieldset>
      <legend>
        {{ label() }}
        @if (!required()) {
          <span class="optional">(optional)</span>
        }
        @if (subLabel()) {
          <span class="sub-label">{{ subLabel() }}</span>
        }
      </legend>
      <ul>
        @for (control of controls(); track control; let i = $index) {
          <li>
            <zt-input
              [id]="controlName() + i"
              [label]="label() + ' ' + (i + 1)"
              [srOnlyLabel]="true"
              [controlGroup]="controlGroup()"
              [control]="control"
              [required]="required()"
              [maxLength]="maxLength()"
            />
          </li>
        }
      </ul>
      <zt-button [isTertiary]="true" [isBlock]="false" [iconLeft]="true" (buttonClick)="addInput()">
        <zt-icon iconName="plus" />
        Add another name
      </zt-button>
    </fieldset>
  `,
  styles: `
    fieldset {
      margin: 0 0 var(--zt-space-6);
      padding: 0;
      border: 0;
    }
    legend {
      padding: 0;
      font: var(--zt-font-h4);
    }
    .optional {
      font-weight: 400;
      color: var(--zt-text-secondary);
    }
    .sub-label {
      display: block;
      margin-top: 2px;
      font: var(--zt-font-secondary);
      color: var(--zt-text-secondary);
    }
    ul {
      margin: 0 0 -12px;
      padding: 0;
      list-style: none;
    }
  `,
})
export class RepeatingTextInputComponent implements OnInit {
  /**
   * `addInput()` runs from a click, outside an injection context, so `afterNextRender` needs the
   * injector handed over.
   */
  private readonly injector = inject(Injector);

  readonly controlGroup = input.required<FormGroup>();
  readonly controlName = input.required<string>();
  readonly label = input('');
  readonly subLabel = input<string | null>();
  readonly required = input(false);
  readonly maxLength = input<number>();
  readonly defaultValues = input<string[] | null>();

  protected readonly controls = signal<FormControl<string | null>[]>([]);

  private readonly inputs = viewChildren(InputComponent);
  /**
   * Used only if the group has no control of this name yet. Otherwise `ngOnInit` swaps it for the
   * one found there.
   */
  private array = new FormArray<FormControl<string | null>>([]);

  ngOnInit(): void {
    const group = this.controlGroup();
    // Does nothing when the name is taken, which is what keeps an existing array.
    group.addControl(this.controlName(), this.array);
    // The array outlives this widget: on return its names are there already.
    this.array = group.controls[this.controlName()] as typeof this.array;
    // Default values fill an empty array only. Without any, a single null gives the customer one
    // empty field to start with.
    if (!this.array.length) {
      const values = this.defaultValues()?.length ? this.defaultValues()! : [null];
      values.forEach((value) => this.array.push(new FormControl(value)));
    }
    this.showControls();
  }

  addInput(): void {
    // A null or empty last field stops here, so clicking repeatedly can't pile up blanks. Only the
    // last one is checked: an earlier field may have been emptied since.
    if (!this.array.controls.at(-1)?.value) {
      return;
    }
    this.array.push(new FormControl<string | null>(null));
    this.showControls();
    // The new field exists only after the next rendering. Focusing right away would hit the
    // previous one.
    afterNextRender(() => this.inputs().at(-1)?.focusInput(), { injector: this.injector });
  }

  private showControls(): void {
    // The form array changes its `controls` in place, so passing the same reference would not
    // notify the signal. The spread makes a new array.
    this.controls.set([...this.array.controls]);
    // Runs on the first display too, so the array counts as dirty and touched before anything is
    // typed.
    this.array.markAsDirty();
    this.array.markAsTouched();
  }
}
