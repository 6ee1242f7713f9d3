/*
 * Maps the paths of the account opening flow to pages that are loaded when they are first visited.
 * The guards keep the steps in order: the product page needs a selected product, and the question
 * pages need the name of the page that comes after them. Both name the products list as the page
 * to fall back on.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedProduct } from '../../../data/products/products.slice';

/** What comes after the questions: the page that opens the account. */
const afterQuestions = [needsChoice('navigateForwardPage', PageKey.AccountProductsListPage)];
/**
 * The three naming pages live in one module, so one import serves them all and the module is
 * loaded once.
 */
const createPages = () => import('./account-create.pages');

export const accountOpeningRoutes: Routes = [
  {
    path: 'products-list',
    loadComponent: () =>
      import('./account-product-list.page').then((m) => m.AccountProductListPage),
  },
  {
    path: 'product-info',
    canActivate: [needsChoice(selectSelectedProduct, PageKey.AccountProductsListPage)],
    // This guard is given a store selector, whereas the question pages give it the name of a value
    // in the navigation state.
    loadComponent: () =>
      import('./account-product-info.page').then((m) => m.AccountProductInfoPage),
  },
  {
    path: 'declare-your-tax-residency',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-declare-your-tax-residency.page').then(
        (m) => m.AccountDeclareYourTaxResidencyPage,
      ),
  },
  {
    path: 'input-your-tax-residency',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-input-your-tax-residency.page').then(
        (m) => m.AccountInputYourTaxResidencyPage,
      ),
  },
  {
    path: 'check-address',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-check-address.page').then((m) => m.AccountCheckAddressPage),
  },
  {
    path: 'legal-bit-intro',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-legal-bit-intro.page').then((m) => m.AccountLegalBitIntroPage),
  },
  {
    path: 'source-of-funds',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-source-of-funds.page').then((m) => m.AccountSourceOfFundsPage),
  },
  {
    path: 'expected-activity',
    canActivate: afterQuestions,
    loadComponent: () =>
      import('./account-expected-activity.page').then((m) => m.AccountExpectedActivityPage),
  },
  {
    path: 'create-spend',
    // The naming pages carry no guard here, unlike the questions that lead to them.
    loadComponent: () => createPages().then((m) => m.AccountCreateSpendPage),
  },
  { path: 'create-save', loadComponent: () => createPages().then((m) => m.AccountCreateSavePage) },
  {
    path: 'create-bills',
    loadComponent: () => createPages().then((m) => m.AccountCreateBillsPage),
  },
];
