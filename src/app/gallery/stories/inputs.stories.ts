/*
 * Builds the ordered array of gallery entries for the input fields. An entry pairs an id and a
 * title with a load function, and nothing is fetched until load is called: it then imports the
 * story's module and resolves to the component class picked from it. The two form-page entries
 * also set wholePage.
 */
import { Story } from '../story';

export const inputsStories: Story[] = [
  {
    id: 'text-field',
    title: 'Text field',
    // The class is picked from the module by its export name, so renaming or moving a story means
    // changing its entry here too.
    load: () => import('./text-field.story').then((m) => m.TextFieldStory),
  },
  {
    id: 'contact-fields',
    title: 'Contact, names, log-in and cards',
    load: () => import('./contact-fields.story').then((m) => m.ContactFieldsStory),
  },
  {
    id: 'payment-fields',
    title: 'Amounts, accounts and payees',
    load: () => import('./payment-fields.story').then((m) => m.PaymentFieldsStory),
  },
  {
    id: 'identity-fields',
    title: 'Identity documents and tax numbers',
    load: () => import('./identity-fields.story').then((m) => m.IdentityFieldsStory),
  },
  {
    id: 'date-fields',
    title: 'Dates',
    load: () => import('./date-fields.story').then((m) => m.DateFieldsStory),
  },
  {
    id: 'select',
    title: 'Select fields',
    load: () => import('./select.story').then((m) => m.SelectStory),
  },
  {
    id: 'address',
    title: 'Address and search fields',
    load: () => import('./address.story').then((m) => m.AddressStory),
  },
  {
    id: 'countries',
    title: 'Countries, tax residency and occupation',
    load: () => import('./countries.story').then((m) => m.CountriesStory),
  },
  {
    id: 'questions',
    title: 'Questions that the law asks',
    load: () => import('./questions.story').then((m) => m.QuestionsStory),
  },
  {
    id: 'form',
    title: 'A form, from the first error to the submit',
    load: () => import('./form.story').then((m) => m.FormStory),
  },
  {
    id: 'form-page',
    title: 'A form page, from the first error to the submit',
    wholePage: true,
    load: () => import('./form-page.story').then((m) => m.FormPageStory),
  },
  {
    id: 'form-page-v2',
    title: 'The same in the second form theme',
    wholePage: true,
    // Same module as the entry above, with another export taken from it. A module is evaluated
    // once, so opening both entries does not run its top-level code twice.
    load: () => import('./form-page.story').then((m) => m.FormPageV2Story),
  },
];
