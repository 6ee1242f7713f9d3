/*
 * Shows an action sheet with a fixed passkey picture and header, while its texts and callbacks
 * come in as inputs. Whichever of the three sheet events fires, the template reads the matching
 * callback from its input and hands it to closeAfter, which runs it and then dismisses the sheet.
 */
import { Component, inject, input } from '@angular/core';
import { ActionSheetHeaderType } from '../../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../../design-system/foundation/action-sheet/action-sheet.service';

/** Invites to a passkey in the words of whoever opens it, who also says what its buttons do. */
@Component({
  selector: 'page-enable-passkey-action-sheet',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      image="passkeyLock"
      imageAltText="passkeyLock"
      gradientType="purple-light"
      [headerType]="headerType"
      [title]="title()"
      [subTitles]="subTitles()"
      [submitTitle]="submitTitle()"
      [secondaryButtonText]="secondaryButtonText()"
      [contentExternalLinkText]="contentExternalLinkText()"
      [contentExternalLinkUrl]="contentExternalLinkUrl()"
      (apply)="closeAfter(apply())"
      (secondaryAction)="closeAfter(secondaryAction())"
      (cancelEvent)="closeAfter(cancelEvent())"
    />
  `,
})
export class EnablePasskeyActionSheetPage {
  static readonly modalName = 'EnablePasskeyActionSheetPage';

  private readonly actionSheetService = inject(ActionSheetService);

  readonly title = input<string>();
  readonly subTitles = input<string[]>();
  readonly submitTitle = input<string>();
  readonly secondaryButtonText = input<string>();
  readonly contentExternalLinkText = input<string>();
  readonly contentExternalLinkUrl = input<string>();
  /**
   * Holds a function as its value, so apply() in the template only reads it and closeAfter makes
   * the call. Left unset, the button just closes the sheet.
   */
  readonly apply = input<() => unknown>();
  readonly secondaryAction = input<() => unknown>();
  readonly cancelEvent = input<() => unknown>();

  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;

  /**
   * The callback's result is ignored, so a promise it returns isn't awaited before the sheet is
   * dismissed.
   */
  protected closeAfter(action?: () => unknown): void {
    action?.();
    this.actionSheetService.dismiss();
  }
}
