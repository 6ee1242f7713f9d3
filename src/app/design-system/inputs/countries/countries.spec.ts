/*
 * Renders the country fields with real form groups and stubbed overlay services, and works them
 * through roles and labels as a user would. No modal opens: the stubs catch the request or the
 * dismissed value, and the test plays the other side. The list page runs with the real countries
 * slice and effects, so its data arrives asynchronously.
 */
import { FormArray, FormGroup, Validators } from '@angular/forms';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { CountriesEffects } from '../../../core/content/countries.effects';
import { countriesSlice } from '../../../core/content/countries.slice';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { TaxCountriesInputComponent } from '../tax-residency/tax-countries-input.component';
import { CountryListPage } from './country-list.page';
import { CountryMultiSelectComponent } from './country-multi-select.component';

const australia = { code: 'AUS', name: 'Australia' };
const japan = { code: 'JPN', name: 'Japan' };

it('keeps the countries that the bank provided, whatever else is chosen or removed', async () => {
  // Starts empty: the component adds its control under its `id`, hence the key `countries` in the
  // values below.
  const form = new FormGroup({});
  // Catches what the field asks of the modal service, so that the test can call `willDismiss`
  // itself.
  let opened: ModalRequest | undefined;
  await render(CountryMultiSelectComponent, {
    inputs: {
      id: 'countries',
      controlGroup: form,
      defaultValue: [australia, japan],
      preFilledNotEditableCodes: ['AUS'],
    },
    providers: [
      { provide: ModalService, useValue: { show: (request: ModalRequest) => (opened = request) } },
    ],
  });
  await userEvent.click(screen.getByRole('button', { name: 'Japan Remove' }));
  expect(form.value).toEqual({ countries: [australia] });
  expect(screen.getByText('Provided')).toBeVisible();

  await userEvent.click(screen.getByRole('button', { name: /Add/ }));
  // The result is no array, so the field must leave its value alone.
  opened?.willDismiss?.({}); // cancelled
  expect(form.value).toEqual({ countries: [australia] });
});

it('lists each country once under its group, and none that is excluded', async () => {
  const dismiss = vi.fn();
  await render(CountryListPage, {
    inputs: { removeAustralia: true, preFilledNotEditableCodes: ['FRA'] },
    providers: [
      provideStore({ countries: countriesSlice.reducer }),
      provideEffects(CountriesEffects),
      { provide: ModalService, useValue: { dismiss } },
    ],
  });
  // Japan stands among the popular countries and in the full list, hence two buttons. Waiting for
  // them also gives the absence checks below their meaning, since an empty list would pass those.
  expect(await screen.findAllByRole('button', { name: 'Japan' })).toHaveLength(2);
  // Each name is left out by another route: `removeAustralia`, the prefilled code FRA, and ALA in
  // the default exclusions.
  for (const name of ['Australia', 'France', 'Åland Islands']) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
  await userEvent.click(screen.getAllByRole('button', { name: 'Japan' })[0]);
  expect(dismiss).toHaveBeenCalledWith(japan);
});

it('asks for a tax number or for the reason why there is none', async () => {
  const taxForm = new FormGroup({ taxCountries: new FormArray([], Validators.required) });
  await render(TaxCountriesInputComponent, {
    inputs: { taxForm, taxCountries: [{ country: 'DEU', name: 'Germany' }] },
    providers: [
      { provide: ModalService, useValue: {} },
      { provide: DialogService, useValue: { query: async () => 'Yes' } },
    ],
  });
  expect(taxForm.valid).toBe(false);
  await userEvent.type(screen.getByLabelText('Tax identification number (TIN)'), '123');
  // Ticking the box after typing a number must drop that number: the form stays invalid until a
  // reason is chosen, and `identifier` ends as null.
  await userEvent.click(screen.getByLabelText("I don't have a TIN"));
  expect(taxForm.valid).toBe(false);
  await userEvent.click(await screen.findByLabelText("I'm not required to disclose it"));
  expect(taxForm.valid).toBe(true);
  expect(taxForm.value).toMatchObject({ taxCountries: [{ country: 'DEU', identifier: null }] });

  await userEvent.click(screen.getByRole('button', { name: 'Remove Germany' }));
  // The stubbed dialog answers through a promise, so the expectation is retried until the row is
  // gone.
  await vi.waitFor(() => expect(taxForm.value).toEqual({ taxCountries: [] }));
});
