/*
 * Lets the customer pick an ID type and fill in the fields that belong to it. A choice sets
 * `type`, which yields a fresh document form, and an effect puts that form into the parent's group
 * under `document`. The template tracks the form by identity, so a new one also recreates the
 * field components.
 */
import { Component, computed, effect, input, model } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type {
  IdentityDetail,
  IdentityType,
} from '../../../data/identity-documents/identity-document';
import type { CustomerName } from '../../../data/identity-documents/medicare';
import {
  SelectComponent,
  SelectOption,
} from '../../../design-system/inputs/select/select.component';
import { DocumentComponent } from './document.component';
import { documentForm } from './document-form';

export interface TypedDocument {
  type: IdentityType;
  detail: IdentityDetail | null;
}

/** Adds `type` and the answers of that `document` to the form. */
@Component({
  selector: 'mb-document-choice',
  imports: [DocumentComponent, SelectComponent],
  template: `
    <zt-select
      id="type"
      label="ID type"
      [options]="options()"
      [defaultValue]="type()"
      [controlGroup]="controlGroup()"
      (ztChange)="choose($event)"
    />
    <!-- Fields join their form once: another form brings new fields. -->
    @for (form of [documentForm()]; track form) {
      @if (type(); as type) {
        <mb-document [type]="type" [controlGroup]="form" [customerName]="customerName()" />
      }
    }
  `,
})
export class DocumentChoiceComponent {
  readonly controlGroup = input.required<FormGroup>();
  readonly options = input.required<{ text: string; value: IdentityType }[]>();
  readonly customerName = input<CustomerName | null>(null);
  /** What the customer typed before. */
  readonly typed = input<TypedDocument | null>(null);
  readonly type = model<IdentityType | null>(null);

  /**
   * Earlier answers are used only for their own type: with a typed Medicare card, choosing a
   * passport gives an empty form, and going back to Medicare starts again from `typed`.
   */
  protected readonly documentForm = computed(() => {
    const typed = this.typed();
    return documentForm(typed?.type === this.type() ? typed?.detail : null);
  });

  constructor() {
    // `setControl` replaces the former document, so its values and validators no longer count in
    // the parent form.
    effect(() => this.controlGroup().setControl('document', this.documentForm()));
  }

  protected choose(option: SelectOption | unknown[] | null): void {
    this.type.set((option as SelectOption).value as IdentityType);
  }
}
