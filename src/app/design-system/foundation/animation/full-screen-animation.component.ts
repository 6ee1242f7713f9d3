import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  ViewEncapsulation,
} from '@angular/core';
import type { Theme } from '../../../core/model/widgets';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import type { LottieAnimationFile } from '../assets/lottie-animation-file';
import { BasePage } from '../page/base-page';
import { AppThemeService } from '../theme/app-theme.service';
import { AnimationComponent } from './animation.component';

type ThemedAnimation =
  LottieAnimationFile | { light: LottieAnimationFile; dark: LottieAnimationFile };

/** An animation over the whole screen. Open it as a modal with the class `zt-full-screen-animation-modal`. */
@Component({
  selector: 'zt-full-screen-animation',
  imports: [AnimationComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <zt-animation
      class="zt-full-screen-animation-modal"
      zt-automation-id="zt-full-screen-animation"
      startOn="onInit"
      [clickAnimationToCancel]="dissmisable()"
      [file]="file()"
      (animationComplete)="closeModal()"
      (animationClick)="animationClick()"
    />
  `,
  styleUrl: './full-screen-animation.component.scss',
})
export class FullScreenAnimationComponent extends BasePage {
  static readonly modalName = PageKey.FullScreenAnimationModal;

  private readonly modalService = inject(ModalService);
  private readonly theme = inject(AppThemeService).currentTheme$.value;

  readonly animation = input<ThemedAnimation | null>();
  /** A tap closes it, and so does its end. */
  readonly dissmisable = input(true, { transform: booleanAttribute });

  private closed = false;
  protected readonly file = computed(() => this.getLottie(this.theme, this.animation()));

  getLottie(
    theme: Theme,
    animation: ThemedAnimation | null | undefined,
  ): LottieAnimationFile | null | undefined {
    return animation && typeof animation === 'object' ? animation[theme] : animation;
  }

  /** Once: a tap shortly before the end must not close what lies below, too. */
  closeModal(): void {
    if (!this.closed) {
      this.closed = true;
      void this.modalService.dismiss();
    }
  }

  animationClick(): void {
    if (this.dissmisable()) {
      this.closeModal();
    }
  }

  ionViewWillEnterChild(): void {
    // Nothing to do for each showing.
  }

  ionViewWillLeaveChild(): void {
    // Nothing to do for each leaving.
  }
}
