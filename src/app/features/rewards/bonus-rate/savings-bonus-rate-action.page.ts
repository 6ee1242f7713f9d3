/*
 * Puts the texts it is given into an action sheet with a fixed animation and colours, and reports
 * back through a callback. Confirming runs the callback and then closes the sheet, while
 * cancelling only closes it. What confirmation means is thus left to whoever opens the page.
 */
import { Component, inject, input } from '@angular/core';
import type { ToDoTileItem } from '../../../design-system/display/to-do-tile/to-do-tile.component';
import {
  ActionSheetHeaderType,
  ActionSheetTheme,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

@Component({
  selector: 'page-savings-bonus-rate-action',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      animation="bonus-interest-rate"
      [animationAllowDarkTheme]="false"
      [headerType]="headerType"
      [gradientType]="gradientType"
      [title]="title()"
      [subTitles]="subTitles()"
      [contentTodos]="todos()"
      [contentExternalLinkText]="contentExternalLinkText()"
      [contentExternalLinkUrl]="contentExternalLinkUrl()"
      [submitTitle]="submitTitle()"
      (apply)="confirm()"
      (cancelEvent)="cancel()"
    />
  `,
})
export class SavingsBonusRateActionPage {
  static readonly modalName = 'SavingsBonusRateActionPage';

  private readonly actionSheetService = inject(ActionSheetService);

  readonly title = input<string>();
  readonly subTitles = input<string[]>();
  readonly todos = input<ToDoTileItem[]>();
  readonly contentExternalLinkText = input<string>();
  readonly contentExternalLinkUrl = input<string>();
  readonly submitTitle = input<string>();
  /**
   * Optional: without it, confirming does the same as cancelling.
   */
  readonly applyFn = input<() => unknown>();

  /**
   * A template sees only the members of its class, so the two enum values are passed through
   * fields.
   */
  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;
  protected readonly gradientType = ActionSheetTheme.PURPLE_LIGHT;

  protected confirm(): void {
    // Comes before the closing and is not awaited. If it throws, the sheet stays open.
    this.applyFn()?.();
    this.cancel();
  }

  protected cancel(): void {
    this.actionSheetService.dismiss();
  }
}
