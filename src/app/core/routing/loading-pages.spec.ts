/*
 * Plays Ionic's page events by hand on a small outlet, with fake timers, and checks what happens
 * to the tapped page while the loading page holds back. Both tests open the loading page first,
 * then move the clock to one side of the 300 ms limit and ask which pages would move.
 */
import { movingPages, showLoadingPagesLate } from './loading-pages';

showLoadingPagesLate();

const tell = (page: Element, event: string) => page.dispatchEvent(new CustomEvent(event));

function open() {
  document.body.innerHTML = `
    <ion-router-outlet>
      <page-home class="ion-page ion-page-hidden"></page-home>
      <page-payment class="ion-page"></page-payment>
      <page-loading class="ion-page"></page-loading>
      <page-receipt class="ion-page"></page-receipt>
    </ion-router-outlet>`;
  const find = (name: string) => document.querySelector<HTMLElement>(`page-${name}`)!;
  const [payment, loading, receipt] = ['payment', 'loading', 'receipt'].map(find);
  receipt.remove();
  loading.animate = vi.fn();
  tell(loading, 'ionViewWillEnter');
  // Hidden only after the event, since the listener picks the page that doesn't yet carry this
  // class.
  payment.classList.add('ion-page-hidden');
  return { payment, loading, receipt };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('leaves what was tapped in sight, out of reach, and the next page slides over it', () => {
  const { payment, loading, receipt } = open();
  expect(payment.style.display).toBe('flex');
  expect(payment.hasAttribute('inert')).toBe(true);
  expect(loading.style.opacity).toBe('0');
  expect(movingPages(loading, payment)).toEqual([]);

  // At 290 ms the loading page is still at opacity 0, so the tapped page moves in its stead.
  vi.advanceTimersByTime(290);
  expect(movingPages(receipt, loading)).toEqual([receipt, payment]);
  tell(loading, 'ionViewWillLeave');
  tell(loading, 'ionViewDidLeave');
  vi.advanceTimersByTime(1000);
  expect(payment.getAttribute('style')).toBeFalsy();
  expect(payment.hasAttribute('inert')).toBe(false);
});

it('shows after 300 ms, marks what a dialog lies over, and the next page takes its place', () => {
  const { payment, loading, receipt } = open();
  // Long enough for the 300 ms wait and the 150 ms fade, after which the forced display is
  // removed.
  vi.advanceTimersByTime(1000);
  expect(loading.style.opacity).toBe('');
  expect(payment.style.display).toBe('');
  expect(document.querySelector('.ion-page-hidden[inert]')).toBe(payment);
  expect(movingPages(receipt, loading)).toEqual([]);
  tell(loading, 'ionViewWillLeave');
  expect(payment.hasAttribute('inert')).toBe(false);
});
