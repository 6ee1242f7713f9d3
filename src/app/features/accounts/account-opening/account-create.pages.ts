/*
 * Three pages for naming a new account, one each for spending, saving and bills. They hold no
 * logic: each wraps the same component and differs in the account type, the example name and the
 * tracking action it passes in. The product info page picks one of them by product type, and it is
 * opened after the last legal question.
 */
import { Component } from '@angular/core';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { NameNewAccountComponent } from './name-new-account.component';

@Component({
  selector: 'page-account-create-spend',
  hostDirectives: [HideTabBarDirective],
  imports: [NameNewAccountComponent],
  template: `
    <mb-name-new-account
      type="TRANSACTION"
      placeholder="E.g. Splurge"
      trackingAction="Click on spend account"
    />
  `,
})
export class AccountCreateSpendPage {}

@Component({
  selector: 'page-account-create-save',
  hostDirectives: [HideTabBarDirective],
  imports: [NameNewAccountComponent],
  template: `
    <mb-name-new-account
      type="SAVINGS"
      placeholder="E.g. Holiday"
      trackingAction="Click on save account"
    />
  `,
})
export class AccountCreateSavePage {}

@Component({
  selector: 'page-account-create-bills',
  hostDirectives: [HideTabBarDirective],
  imports: [NameNewAccountComponent],
  template: `
    <mb-name-new-account
      type="BILLS"
      placeholder="E.g. Bills"
      trackingAction="click on bills account"
    />
  `,
})
export class AccountCreateBillsPage {}
