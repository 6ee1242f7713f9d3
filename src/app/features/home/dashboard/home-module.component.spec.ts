/*
 * Puts three modules on one host page, two of which throw, and checks that the page goes on. The
 * first fails while it is constructed, the second while its template is drawn, so both ways to
 * failure are covered. The healthy one comes last, to show that the others did not stop it.
 */
import { Component, ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { HomeModuleComponent } from './home-module.component';
import type { HomeModule } from './home-modules';

@Component({ template: 'Balance' })
class BalanceComponent {}

@Component({ template: '{{ bills.length }}' })
class ThrowsWhenDrawnComponent {
  /**
   * Construction succeeds with this; reading its length in the template is what throws.
   */
  protected readonly bills = undefined as unknown as [];
}

@Component({ template: '' })
class ThrowsWhenMadeComponent {
  /**
   * Throws in the field initialiser, so inside createComponent.
   */
  protected readonly count = (undefined as unknown as []).length;
}

@Component({
  imports: [HomeModuleComponent],
  template: `
    @for (module of modules; track $index) {
      <mb-home-module [module]="module" />
    }
  `,
})
class HomeComponent {
  protected readonly modules = [
    ThrowsWhenMadeComponent,
    ThrowsWhenDrawnComponent,
    BalanceComponent,
  ].map((component): HomeModule => ({ type: 'PrimaryAccount', widget: { component } }));
}

it('loses only the place of a module that throws', async () => {
  const handleError = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: ErrorHandler, useValue: { handleError } }],
  });
  const home = TestBed.createComponent(HomeComponent);
  await home.whenStable();
  const places = [...(home.nativeElement as HTMLElement).querySelectorAll('mb-home-module')];
  const failed = expect.stringContaining('unable to show this right now');
  expect(places.map(({ textContent }) => textContent.trim())).toEqual([failed, failed, 'Balance']);
  // One report for each failure: one caught, one passed to onError.
  expect(handleError).toHaveBeenCalledTimes(2);
});
