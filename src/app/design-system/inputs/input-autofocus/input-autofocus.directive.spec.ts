import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';
import { InputAutofocusDirective } from './input-autofocus.directive';

@Component({
  imports: [InputAutofocusDirective],
  template: `
    <input id="left" />
    <div class="ion-page">
      <input #first id="first" [zt-input-autofocus]="{ focusInput: focus(first) }" />
      <input id="second" />
    </div>
  `,
})
class TestPage {
  protected focus = (field: HTMLInputElement) => () => field.focus();
}

it.each([
  ['nobody has touched a field', null, 'first'],
  ['the page that was left still has the cursor', 'left', 'first'],
  ['somebody types in another field already', 'second', 'second'],
])('when %s', async (_, tapped, focused) => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      { provide: A11yService, useValue: { isScreenReaderRunning: async () => false } },
      {
        provide: RoutingService,
        useValue: { routeNavigationEnd: () => of(null), routeChanged: () => of() },
      },
    ],
  });
  const fixture = TestBed.createComponent(TestPage);
  const page = fixture.nativeElement as HTMLElement;
  document.body.append(page);
  fixture.detectChanges();
  page.querySelector<HTMLInputElement>(`#${tapped}`)?.focus();
  await vi.advanceTimersByTimeAsync(200);
  expect(document.activeElement?.id).toBe(focused);
  vi.useRealTimers();
  page.remove();
});
