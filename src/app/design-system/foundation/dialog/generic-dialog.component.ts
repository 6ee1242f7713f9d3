/*
 * Translates a loosely filled request into the inputs of `zt-dialog`, with a default for each
 * field left out. The type decides colour and sign unless the request brings a sign of its own. A
 * dialog with `withButtons` set to false closes by itself, as there is nothing to press.
 */
import { Component, computed, input } from '@angular/core';
import { DialogButton, DialogData, DialogType } from '../../../core/overlays/dialog-data';
import { DialogComponent } from './dialog.component';
import { okButton } from './dialog-card.component';

/**
 * A type that is not listed, such as "none", yields undefined and so no icon.
 */
const iconMap: Partial<Record<string, string>> = {
  success: 'check',
  error: 'alert',
  info: 'info',
  pending: 'dots',
};
/**
 * Success has an entry in both maps; the animation is then shown in place of the icon.
 */
const animationMap: Partial<Record<string, string>> = { success: 'tick' };

/** Draws a request to the dialog service; its inputs are the fields of `DialogData`. */
@Component({
  selector: 'zt-dialog-generic',
  imports: [DialogComponent],
  template: `
    <zt-dialog
      zt-automation-id="zt-dialog"
      [title]="title() ?? ''"
      [message]="message() ?? ''"
      [iconName]="signs().icon ?? ''"
      [iconClass]="'zt-dialog__icon--' + shownType()"
      [iconWithoutOutline]="iconWithoutOutline() ?? false"
      [animation]="signs().animation ?? ''"
      [buttons]="shownButtons()"
      [buttonsStacked]="buttonsStacked() ?? false"
      [withButtons]="withButtons() ?? true"
      [dismissSelf]="withButtons() === false"
      (animationStart)="onAnimationStarted()?.()"
    />
  `,
})
export class GenericDialogComponent {
  readonly title = input<DialogData['title']>();
  readonly message = input<DialogData['message']>();
  readonly type = input<DialogType>();
  readonly icon = input<DialogData['icon']>();
  readonly animation = input<DialogData['animation']>();
  readonly buttons = input<DialogButton[]>();
  readonly buttonsStacked = input<boolean>();
  readonly withButtons = input<boolean>();
  readonly iconWithoutOutline = input<boolean>();
  readonly onAnimationStarted = input<() => void>();

  protected readonly shownType = computed(() => this.type() ?? 'success');
  /**
   * A sign of its own replaces both defaults, and an animation wins over an icon. Type "error"
   * with animation "pending" gives only the animation; icon "lock" without a type gives the lock
   * without the tick.
   */
  protected readonly signs = computed(() => {
    const [icon, animation] = [this.icon(), this.animation()];
    if (animation || icon) {
      return animation ? { animation } : { icon };
    }
    return { icon: iconMap[this.shownType()], animation: animationMap[this.shownType()] };
  });

  /** The first button keeps what it does not say itself of "OK", which closes. */
  protected readonly shownButtons = computed(() => {
    const [first, ...others] = this.buttons() ?? [];
    const role = first?.role ?? okButton.role;
    // True only for a lone button that closes.
    const isCancel = role === okButton.role && others.length === 0;
    // Text and role come after the spread, so a field explicitly set to undefined can't wipe out
    // the default. No buttons at all gives one "OK" with role "cancel"; `[{ text: 'Close' }, {
    // text: 'Call us' }]` gives "Close" the role "cancel" and leaves the second as it is.
    return [{ isCancel, ...first, text: first?.text ?? okButton.text, role }, ...others];
  });
}
