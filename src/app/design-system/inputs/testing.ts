import { Type } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import type { BaseFormControl } from './base-form-control/base-form-control';

/** A field on a page that has just been submitted with this value. */
export async function submittedField<T extends BaseFormControl>(
  type: Type<T>,
  value: unknown,
  inputs: Record<string, unknown> = {},
): Promise<{ fixture: ComponentFixture<T>; group: FormGroup; error: () => string }> {
  const group = new FormGroup({});
  const fixture = TestBed.createComponent(type);
  const bound = { controlGroup: group, ...inputs };
  Object.entries(bound).forEach(([name, input]) => fixture.componentRef.setInput(name, input));
  await fixture.whenStable();
  fixture.componentInstance.control()!.setValue(value);
  fixture.componentInstance.control()!.markAsDirty();
  group.markAllAsTouched();
  await fixture.whenStable();
  const screen: HTMLElement = fixture.nativeElement;
  return {
    fixture,
    group,
    error: () => screen.querySelector('.zt-invalid-msg')?.textContent?.trim() ?? '',
  };
}
