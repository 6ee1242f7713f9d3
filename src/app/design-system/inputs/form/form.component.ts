/*
 * Puts the projected fields into a native form and decides what a submit leads to. The button and
 * the Enter key both end in the same submit event, which first has the error summary check the
 * group and then emits the group if it is valid. The page owns the group and gets the same
 * instance back. It also has to set the submitting and disabled states, as nothing here changes
 * them.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ButtonComponent } from '../../foundation/button/button.component';
import { ItemComponent } from '../../display/item/item.component';
import { ErrorSummaryComponent } from '../../display/error-summary/error-summary.component';

/** A form with its title, error summary and submit button. It hands on its group only when that is valid. */
@Component({
  selector: 'zt-form',
  imports: [ButtonComponent, ErrorSummaryComponent, ItemComponent],
  template: `
    <form class="zt-form" novalidate (submit)="submit($event)">
      <ng-content select="[zt-form-start]" />
      @if (title()) {
        <h2>{{ title() }}</h2>
      }
      <zt-error-summary [controlGroup]="formGroup()" />
      <ng-content />
      <zt-item>
        <ng-content select="[zt-form-button-inner]" />
        <zt-button
          zt-automation-id="zt-form-submit-button"
          [isSubmit]="true"
          [disabled]="submitButtonDisabled()"
          [loading]="submitting()"
          [isBlock]="submitButtonIsBlock()"
        >
          {{ submitButtonText() || 'Submit' }}
        </zt-button>
      </zt-item>
      <ng-content select="[zt-form-end]" />
    </form>
  `,
  styles: `
    h2 {
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class FormComponent {
  readonly formGroup = input<FormGroup>();
  readonly submitButtonDisabled = input(false);
  readonly submitButtonIsBlock = input(true);
  /**
   * Null or an empty text falls back to "Submit" in the template.
   */
  readonly submitButtonText = input<string | null>('Submit');
  readonly submitting = input(false);
  readonly title = input<string | null>();

  readonly formSubmit = output<FormGroup>();

  private readonly errorSummary = viewChild.required(ErrorSummaryComponent);

  protected submit(event: Event): void {
    // Comes before the check for a group, or the browser would send the form and load a page when
    // there is none.
    event.preventDefault();
    const group = this.formGroup();
    if (!group) {
      return;
    }
    // Runs for a valid group too, so that the summary can follow the current state.
    this.errorSummary().checkForErrors();
    // Angular also reports false here while an async validator is pending or the group is
    // disabled, and then nothing is emitted.
    if (group.valid) {
      this.formSubmit.emit(group);
    }
  }
}
