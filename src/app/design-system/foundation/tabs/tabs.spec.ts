/*
 * Tests the bar of tabs through two small host pages, one with fixed tabs and one whose tabs come
 * from a list. `open` builds the first page with a subject in place of the route's query
 * parameters, and returns the means to press a tab, change the address and read the panels.
 * Reading the panels waits for rendering, so presses and changes before it need no waiting of
 * their own.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { BehaviorSubject, of } from 'rxjs';
import { TabComponent, TabsComponent } from './tabs.component';

@Component({
  imports: [TabComponent, TabsComponent],
  template: `
    <zt-tabs (tabChange)="changes.push($event.label())">
      <zt-tab label="One" key="1" [active]="active().includes('1')">First</zt-tab>
      <zt-tab label="Two" key="2" [active]="active().includes('2')">Second</zt-tab>
      <zt-tab label="Three" key="3" [active]="active().includes('3')">Third</zt-tab>
    </zt-tabs>
  `,
})
class PageWithTabs {
  /**
   * One text holds the flags of the three tabs: "23" makes the second and third active, an empty
   * one none.
   */
  readonly active = signal('');
  readonly changes: string[] = [];
}

@Component({
  imports: [TabComponent, TabsComponent],
  template: `
    <zt-tabs>
      @for (key of ['1', '2']; track key) {
        <zt-tab [label]="key" [key]="key">{{ key }}</zt-tab>
      }
    </zt-tabs>
  `,
})
class PageWithListOfTabs {}

async function open(active: string, activeTabKey?: string) {
  // Without a key the parameter is undefined, which names no tab.
  const address = new BehaviorSubject(convertToParamMap({ activeTabKey }));
  // Has to come before `createComponent`, after which TestBed accepts no more providers.
  TestBed.configureTestingModule({
    providers: [{ provide: ActivatedRoute, useValue: { queryParamMap: address } }],
  });
  const fixture = TestBed.createComponent(PageWithTabs);
  fixture.componentInstance.active.set(active);
  const page: HTMLElement = fixture.nativeElement;
  return {
    page: fixture.componentInstance,
    // The template leaves blanks around the label inside the button, hence `includes` and not an
    // exact match.
    press: (label: string) =>
      [...page.querySelectorAll('button')].find((tab) => tab.textContent.includes(label))!.click(),
    goTo: (key: string) => address.next(convertToParamMap({ activeTabKey: key })),
    panels: async () => {
      await fixture.whenStable();
      return [...page.querySelectorAll('[role=tabpanel]')].map((panel) => panel.textContent);
    },
  };
}

it.each([
  ['the first tab', '', undefined, 'First'],
  ['the tab that is active', '3', undefined, 'Third'],
  ['the first of two active ones', '23', undefined, 'Second'],
  ['the tab in the address, whatever is active', '3', '2', 'Second'],
  ['its own choice if the address names none of its tabs', '3', 'x', 'Third'],
])('opens at %s', async (_, active, key, panel) => {
  // Comparing the whole list also proves that no second panel is in the page.
  expect(await (await open(active, key)).panels()).toEqual([panel]);
});

it('opens at the tab in the address also where a list makes the tabs', async () => {
  const queryParamMap = of(convertToParamMap({ activeTabKey: '2' }));
  TestBed.configureTestingModule({
    providers: [{ provide: ActivatedRoute, useValue: { queryParamMap } }],
  });
  const fixture = TestBed.createComponent(PageWithListOfTabs);
  // The address is known from the start, but the tabs get their keys only during rendering. A bar
  // that held on to its choice from before would stay at the first tab.
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('[role=tabpanel]').textContent).toBe('2');
});

it('follows presses, the address and the page, and reports presses only', async () => {
  const { page, press, goTo, panels } = await open('1');
  expect(await panels()).toEqual(['First']);
  press('Two');
  expect(await panels()).toEqual(['Second']);
  // This tab is selected already, so `press` emits nothing and `changes` keeps its single entry.
  press('Two');
  goTo('3');
  expect(await panels()).toEqual(['Third']);
  // The address still names the third tab, but only a change of address counts. The second tab has
  // just turned active, so it wins.
  page.active.set('2');
  expect(await panels()).toEqual(['Second']);
  expect(page.changes).toEqual(['Two']);
});
