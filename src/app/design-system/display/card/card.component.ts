import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  Injector,
  input,
  OnInit,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable } from 'rxjs';
import { coreCardHelpers } from '../../../data/cards/core-card-helpers';
import { AccountType } from '../../../data/accounts/accounts';
import { AnimationComponent } from '../../foundation/animation/animation.component';
import { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';
import { ReadDigitsDirective } from '../../inputs/read-digits/read-digits.directive';

export const CardAnimationEnum = { CardLock: 'card-lock', CardUnLock: 'card-unlock' } as const;
export type CardAnimationEnum = (typeof CardAnimationEnum)[keyof typeof CardAnimationEnum];

/**
 * The front of a debit card. To show that it is locked or unlocked just now, the owner hides the
 * padlock with `showStaticLock`, sends a signal, and shows it again on `animationComplete`.
 */
@Component({
  selector: 'zt-card',
  imports: [AnimationComponent, ReadDigitsDirective],
  templateUrl: './card.component.html',
  styleUrls: ['./card-colours.scss', './card.component.scss'],
})
export class CardComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);

  /** The last digits. */
  readonly cardNumber = input<string | null>();
  readonly isJoint = input(false, { transform: booleanAttribute });
  readonly accountType = input<AccountType>();
  readonly useNewCardArt = input(false, { transform: booleanAttribute });
  readonly cardLocked = input(false, { transform: booleanAttribute });
  readonly showStaticLock = input(true, { transform: booleanAttribute });
  readonly cardAnimation = input<CardAnimationEnum | null>();
  /** Each signal plays the animation. Read once. */
  readonly triggerAnimation$ = input<Observable<unknown> | null>();

  /** Comes after each signal, also where nothing could be played. */
  readonly animationComplete = output<void>();

  protected readonly colorStyle = computed(() =>
    coreCardHelpers.getCardColorStyle(this.isJoint(), this.accountType()),
  );
  protected readonly accountTypeText = computed(() => {
    const type = this.accountType();
    return type ? coreCardHelpers.getAccountTypeText(this.isJoint(), type) : '';
  });
  /** A list, because an animation widget reads its file once: another file makes another widget. */
  protected readonly animationFiles = computed(() => {
    const animation = this.cardAnimation();
    const files: LottieAnimationFile[] = Object.values(CardAnimationEnum);
    return files.filter((file) => file === animation);
  });

  private readonly animation = viewChild(AnimationComponent);

  ngOnInit(): void {
    this.triggerAnimation$()
      ?.pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() =>
        // What the owner changed together with the signal is drawn by then.
        afterNextRender({ read: () => this.playAnimation() }, { injector: this.injector }),
      );
  }

  private playAnimation(): void {
    const playback = this.animation()?.animation;
    if (!playback) {
      this.animationComplete.emit();
      return;
    }
    playback.onComplete = () => this.animationComplete.emit();
    playback.playFromStart();
  }
}
