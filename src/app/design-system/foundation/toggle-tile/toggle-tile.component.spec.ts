/*
 * Clicks on parts of a rendered tile and compares what `toggleEvent` emits with the requests
 * expected.
 */
import { TestBed } from '@angular/core/testing';
import { InAppBrowserService } from '../links/in-app-browser.service';
import { ToggleTileComponent } from './toggle-tile.component';

it.each([
  ['button', [false]],
  ['h2', [false]],
  ['a', []],
])('a tap on its %s asks for %o', (target, asked) => {
  TestBed.configureTestingModule({
    providers: [{ provide: InAppBrowserService, useValue: { createLink: () => undefined } }],
  });
  const fixture = TestBed.createComponent(ToggleTileComponent);
  const link = { text: 'How it works', href: 'https://example.com' };
  // The tile is on, so a tap asks for `false`. The list must hold it just once, though a tap on
  // the title sets off a second click on the switch.
  Object.entries({ title: 'Tap to pay', subText: 'In shops', link, checked: true }).forEach(
    ([name, value]) => fixture.componentRef.setInput(name, value),
  );
  const heard: boolean[] = [];
  fixture.componentInstance.toggleEvent.subscribe((state) => heard.push(state));
  fixture.detectChanges();
  fixture.nativeElement.querySelector(target).click();
  expect(heard).toEqual(asked);
});
