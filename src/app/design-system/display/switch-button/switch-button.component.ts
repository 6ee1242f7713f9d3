import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { AnimationComponent } from '../../foundation/animation/animation.component';
import { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';

const burstMs = 250;

/** The switch of a settings row. It asks for a new state; its owner sets `checked` once that is accepted. */
@Component({
  selector: 'zt-switch-button',
  encapsulation: ViewEncapsulation.None,
  imports: [AnimationComponent],
  template: `
    @if (loading()) {
      <zt-animation
        class="zt-switch-button__loading"
        [file]="loadingAnimation() ?? spinner"
        [loop]="true"
      />
    } @else {
      <button
        type="button"
        role="switch"
        class="zt-switch-button"
        [class.zt-switch-button--checked]="checked()"
        [attr.aria-label]="label() || null"
        [attr.aria-checked]="!!checked()"
        [attr.aria-disabled]="disabled() || null"
        [disabled]="disabled()"
        (click)="toggle()"
      ></button>
    }
  `,
  styleUrl: './switch-button.component.scss',
})
export class SwitchButtonComponent {
  readonly checked = input<boolean | null>();
  readonly label = input<string | null>();
  readonly loadingAnimation = input<LottieAnimationFile>();
  readonly loading = input<boolean | null>();
  readonly disabled = input(false, { transform: booleanAttribute });

  /** The state asked for. */
  readonly toggledSwitch = output<boolean>();

  protected readonly spinner = LottieAnimationFile.LoadingSpinner;

  private lastTap = -Infinity;

  /** A burst of taps counts once, at its first tap. */
  protected toggle(): void {
    const now = performance.now();
    const inBurst = now - this.lastTap < burstMs;
    this.lastTap = now;
    if (!inBurst) {
      this.toggledSwitch.emit(!this.checked());
    }
  }
}
