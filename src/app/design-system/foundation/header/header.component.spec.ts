/*
 * Checks which buttons and pickers the bar accepts together, when it shows a subtitle, and that it
 * tells the page before it navigates. Most cases go through one helper that sets the inputs, draws
 * the header and finds parts by automation id. The helper also records the back button's output
 * and the navigation in one shared list, so their order can be compared.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RoutingService } from '../../../core/routing/routing.service';
import { HeaderComponent } from './header.component';

const order: string[] = [];

function render(inputs: Partial<Record<keyof HeaderComponent, unknown>>) {
  // Empties the same array instead of replacing it, since the callbacks below push into it;
  // entries of an earlier case would spoil the comparison.
  order.length = 0;
  TestBed.configureTestingModule({
    providers: [
      {
        provide: RoutingService,
        useValue: { navigateBackward: async () => order.push('navigation') },
      },
    ],
  });
  const fixture = TestBed.createComponent(HeaderComponent);
  // All inputs are set before the first drawing, so the combination is judged as a whole.
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  fixture.componentInstance.backButtonClick.subscribe(() => order.push('output'));
  fixture.detectChanges();
  const element: HTMLElement = fixture.nativeElement;
  const shown = (id: string) => element.querySelector(`[zt-automation-id="${id}"]`);
  return { fixture, shown };
}

const noRoom = 'invalid header button combination!';
const noRoomForAccounts = 'invalid header button combination for account picker!';

it.each([
  [{ showCancelButton: true, showInfoButton: true }, noRoom],
  [{ showPeriodPicker: true, showInfoButton: true }, noRoom],
  [{ showPeriodPicker: true, showCancelButton: true }, noRoom],
  [{ showAccountPicker: true, title: 'Accounts' }, noRoomForAccounts],
  [{ showAccountPicker: true, showInfoButton: true }, noRoomForAccounts],
])('refuses the crowded bar %o', (inputs, message) => {
  // Setting the inputs does not throw by itself: the combination is worked out only when the
  // header is drawn, which is why the whole helper is wrapped.
  expect(() => render(inputs)).toThrow(message);
});

// Without a back button the close button moves to the start of the bar and leaves the end free for
// one more. An empty title counts as none beside the account picker.
it.each([
  { hideBackButton: true, showCancelButton: true, showInfoButton: true },
  { hideBackButton: true, showCancelButton: true, showPeriodPicker: true },
  { showAccountPicker: true, showPeriodPicker: true, title: '' },
])('accepts %o', (inputs) => {
  expect(() => render(inputs)).not.toThrow();
});

// Case and outer spaces are ignored, so " SPEND " repeats "Spend" and is dropped; a subtitle
// without a title is dropped too.
it.each([
  ['Spend', ' SPEND ', null],
  ['Spend', 'Joint account', 'Joint account'],
  ['', 'Joint account', null],
])('shows under the title "%s" for the subtitle "%s": %s', (title, subTitle, expected) => {
  const { shown } = render({ title, subTitle });
  expect(shown('header-subtitle')?.textContent?.trim() ?? null).toBe(expected);
});

it('tells the page before it goes back', () => {
  const { shown } = render({});
  shown('zt-header-back-button')!.querySelector('button')!.click();
  // Nothing needs awaiting: both entries are pushed during the click itself.
  expect(order).toEqual(['output', 'navigation']);
});

it('hides a picker again', () => {
  // A host is needed because the picker is projected content, which inputs alone cannot supply.
  @Component({
    imports: [HeaderComponent],
    template: `
      <zt-header [showPeriodPicker]="picker()"><i zt-header-period-picker>March</i></zt-header>
    `,
  })
  class Host {
    readonly picker = signal(true);
  }
  TestBed.configureTestingModule({ providers: [{ provide: RoutingService, useValue: {} }] });
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  expect(fixture.nativeElement.textContent).toContain('March');
  fixture.componentInstance.picker.set(false);
  fixture.detectChanges();
  expect(fixture.nativeElement.textContent).not.toContain('March');
});
