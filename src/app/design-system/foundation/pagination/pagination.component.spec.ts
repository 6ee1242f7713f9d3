/*
 * Runs the pagination inside a small host that owns the list and the current page, first with the
 * whole list and then with one page cut by a server.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PaginationComponent } from './pagination.component';

@Component({
  imports: [PaginationComponent],
  template: `
    <zt-pagination
      [items]="items()"
      [totalItems]="total()"
      [currentPage]="page()"
      (pageChange)="asked.push($event)"
      (pageBoundsCorrection)="page.set($event)"
    >
      <ng-template #itemTemplate let-item let-index="index">{{ index }}:{{ item }}</ng-template>
    </zt-pagination>
  `,
})
class PageWithList {
  readonly items = signal<string[]>(Array.from('abcdefghijklmnopqrstuvwxy'));
  readonly total = signal<number | undefined>(undefined);
  readonly page = signal(9);
  readonly asked: number[] = [];
}

it('cuts the list into pages, or shows the page that the server cut', async () => {
  const fixture = TestBed.createComponent(PageWithList);
  const page = fixture.componentInstance;
  const element: HTMLElement = fixture.nativeElement;
  const shown = () =>
    [...element.querySelectorAll('.zt-pagination__item')].map((item) => item.textContent.trim());
  const button = (text: string) =>
    [...element.querySelectorAll('button')].find(({ textContent }) => textContent.includes(text))!;

  // 25 items at the default 10 a page make 3 pages, so page 9 is corrected to 3 and the host
  // stores that through its signal.
  await fixture.whenStable();
  expect(page.page()).toBe(3);
  expect(shown()).toEqual(['20:u', '21:v', '22:w', '23:x', '24:y']);
  expect(button('Next').disabled).toBe(true);
  // The click only asks for page 2: the host records the wish and stays on page 3.
  button('Prev').click();
  expect(page.asked).toEqual([2]);

  page.items.set(['a', 'b']);
  // Two items against a total of 95 mean the list is already one page, so it is not sliced; page
  // 10 starts at index 90.
  page.total.set(95);
  page.page.set(10);
  await fixture.whenStable();
  expect(shown()).toEqual(['90:a', '91:b']);
});
