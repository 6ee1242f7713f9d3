import { afterNextRender } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { FormTheme } from '../../core/model/widgets';

/** A form for each form theme, both submitted already, so that the fields show what they miss. */
export function submittedForms(): { theme: FormTheme; group: FormGroup }[] {
  const forms = [FormTheme.default, FormTheme.v2].map((theme) => ({
    theme,
    group: new FormGroup({}),
  }));
  afterNextRender(() =>
    forms.forEach(({ group }) => {
      group.markAllAsDirty();
      group.markAllAsTouched();
    }),
  );
  return forms;
}
