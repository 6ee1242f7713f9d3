/*
 * Draws one checkbox per option and puts a rule on the surrounding form group: at least the
 * minimum number of its controls must hold true. The boxes receive that same group, so a tick
 * changes the group's value, which runs the rule again and emits an event. The event bumps a
 * counter signal, and the template's reading of that counter refreshes the error state. On
 * destruction the rule is taken off again.
 */
import { Component, DestroyRef, inject, input, OnInit, signal } from '@angular/core';
import { AbstractControl, FormGroup, ValidationErrors } from '@angular/forms';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { CheckboxComponent } from '../checkbox/checkbox.component';
import { OptionGroupComponent } from '../option-group/option-group.component';

export interface CheckboxGroupOption {
  /** Also the name of the box's control. */
  id: string;
  label: string;
  disabled?: boolean;
  checked?: boolean;
}

/** Boxes of which a number must be ticked. Each has a control of its own in the page's group. */
@Component({
  selector: 'zt-checkbox-group',
  imports: [CheckboxComponent, OptionGroupComponent],
  template: `
    <zt-option-group
      [field]="this"
      [groupId]="'checkbox-group-' + id()"
      [showLabel]="showLabel()"
      [invalid]="invalid()"
    >
      @for (option of options(); track option.id) {
        <zt-checkbox
          [id]="'option-' + option.id"
          [controlName]="option.id"
          [controlGroup]="controlGroup()"
          [label]="option.label"
          [disabled]="!!option.disabled"
          [checked]="option.checked"
          [requiredTrue]="false"
        />
      }
    </zt-option-group>
  `,
})
export class CheckboxGroupComponent extends BaseFormControl implements OnInit {
  private readonly destroyed = inject(DestroyRef);

  readonly options = input<readonly CheckboxGroupOption[]>([]);
  readonly showLabel = input(true);
  readonly minimumSelectedItems = input(0);

  /**
   * Counts events of the group. The number means nothing; its change is what makes the view ask
   * again.
   */
  private readonly groupHappenings = signal(0);

  override ngOnInit(): void {
    super.ngOnInit();

    const group = this.controlGroup();
    if (group) {
      // The group's own control only carries the text of the required rule.
      group.removeControl(this.controlName()!);
      // Kept in a constant because removeValidators finds a validator by reference: a second arrow
      // function would remove nothing.
      const enoughTicked = (control: AbstractControl) => this.checkNumberTicked(control);
      group.addValidators(enoughTicked);
      // Adding a validator does not run it, so the group would keep its old status until its next
      // change.
      group.updateValueAndValidity();
      const events = group.events.subscribe(() => this.groupHappenings.update((n) => n + 1));
      this.destroyed.onDestroy(() => {
        events.unsubscribe();
        // Without its boxes the rule could never be kept.
        group.removeValidators(enoughTicked);
        group.updateValueAndValidity();
      });
    }
  }

  protected invalid(): boolean {
    // Form state is no signal. This read ties the view to the group's events.
    this.groupHappenings();
    return this.isFormGroupInvalid();
  }

  /**
   * Counts values that are exactly true, so null and false both count as not ticked. With a
   * minimum of 2 and one tick, 1 < 2 gives the error; with a minimum of 0 it cannot fail.
   */
  private checkNumberTicked(group: AbstractControl): ValidationErrors | null {
    const ticked = Object.values((group as FormGroup).controls).filter(
      ({ value }) => value === true,
    );
    return ticked.length < this.minimumSelectedItems()
      ? { requireCheckboxToBeChecked: true }
      : null;
  }
}
