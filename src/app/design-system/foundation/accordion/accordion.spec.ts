/*
 * Takes one accordion through the same presses in both modes. After each step the page is boiled
 * down to a string, with the title of an open item and a dash for a closed one.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AccordionItemComponent } from './accordion-item.component';
import { AccordionComponent } from './accordion.component';

@Component({
  imports: [AccordionComponent, AccordionItemComponent],
  template: `
    <zt-accordion [allExpanded]="allExpanded()">
      @for (title of titles(); track title) {
        <zt-accordion-item [title]="title">text</zt-accordion-item>
      }
    </zt-accordion>
  `,
})
class PageWithAccordion {
  readonly allExpanded = signal(false);
  readonly titles = signal(['A', 'B']);
}

// With all expanded, pressing A closes just A and leaves "-B". In the other mode, pressing B after
// A gives "-B" because A is closed for it.
it.each([
  {
    allExpanded: false,
    start: '--',
    pressA: 'A-',
    pressB: '-B',
    pressBAgain: '--',
    oneMore: '---',
  },
  { allExpanded: true, start: 'AB', pressA: '-B', pressB: '--', pressBAgain: '-B', oneMore: '-BC' },
])('opens its items, all expanded: $allExpanded', async ({ allExpanded, ...steps }) => {
  const fixture = TestBed.createComponent(PageWithAccordion);
  const page: HTMLElement = fixture.nativeElement;
  const shown = async () => {
    await fixture.whenStable();
    return [...page.querySelectorAll('zt-accordion-item')]
      .map((item) => {
        const open = item.querySelector('button')!.getAttribute('aria-expanded') === 'true';
        // Checked on each reading: the content of a closed item must be out of reach for focus and
        // clicks.
        expect(item.querySelector('section')!.inert).toBe(!open);
        return open ? item.querySelector('button')!.textContent.trim() : '-';
      })
      .join('');
  };
  const press = (index: number) => page.querySelectorAll('button')[index].click();

  fixture.componentInstance.allExpanded.set(allExpanded);
  expect(await shown()).toBe(steps.start);
  press(0);
  expect(await shown()).toBe(steps.pressA);
  press(1);
  expect(await shown()).toBe(steps.pressB);
  press(1);
  expect(await shown()).toBe(steps.pressBAgain);

  // `track title` keeps the components of A and B, so their state carries over. The new C opens
  // only where all start open.
  fixture.componentInstance.titles.set(['A', 'B', 'C']);
  expect(await shown()).toBe(steps.oneMore);
  press(2);
  // The press flips C, which was closed in one mode and open in the other.
  expect((await shown()).endsWith('C')).toBe(!allExpanded);
});
