/*
 * Checks that the slider puts its value into the form group it is given, under its `id`.
 */
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import { SliderComponent } from './slider.component';

it('keeps its value in the form, from the default to the last move', async () => {
  const group = new FormGroup({});
  const fixture = TestBed.createComponent(SliderComponent);
  const inputs = { id: 'share', controlGroup: group, defaultValue: 30, ariaLabel: 'Save' };
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  await fixture.whenStable();
  expect(group.value).toEqual({ share: 30 });

  const range: HTMLElement = fixture.nativeElement.querySelector('ion-range');
  // An ordinary event is enough here, because `move` reads nothing but `detail.value`.
  range.dispatchEvent(new CustomEvent('ionInput', { detail: { value: 45 } }));
  expect(group.value).toEqual({ share: 45 });
  // `setValue` alone leaves a control pristine, so this holds only because `move` marks it dirty.
  expect(group.dirty).toBe(true);
});
