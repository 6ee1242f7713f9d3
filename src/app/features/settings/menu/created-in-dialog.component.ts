/*
 * Shows a small greeting inside the app's dialog: a looping fireworks animation, an icon and one
 * line of text, with the dialog's own buttons turned off. View encapsulation is off because the
 * styles must reach the popover that wraps the dialog, which lies outside this template; each
 * selector names zt-created-in, so other dialogs keep their look.
 */
import { Component, ViewEncapsulation } from '@angular/core';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** A greeting from those who made the app. */
@Component({
  selector: 'zt-created-in',
  imports: [AnimationComponent, DialogComponent, IconComponent],
  template: `
    <zt-dialog [withButtons]="false">
      <zt-animation loop [file]="fireworks" />
      <zt-icon iconName="opera-house" isLarge />
      <h2>Created in Sydney</h2>
    </zt-dialog>
  `,
  encapsulation: ViewEncapsulation.None,
  styles: `
    // Without a card; so the page behind it is all but dark.
    ion-popover.zt-dialog-wrapper:has(zt-created-in)::part(backdrop) {
      background: rgb(0 0 0 / 92%);
    }

    zt-created-in {
      zt-dialog {
        --zt-foreground-raised: transparent;
        --zt-text-primary: var(--zt-color-neutral-0);
      }

      h2 {
        margin: var(--zt-space-2) -40px 0;
      }
    }
  `,
})
export class CreatedInDialogComponent {
  /**
   * The template can read members of the class but not imported names, so the constant is held
   * here.
   */
  protected readonly fireworks = LottieAnimationFile.Fireworks;
}
