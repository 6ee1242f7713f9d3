/*
 * Shows the paying and the receiving side as two lines, opens the selector for either, and
 * animates their exchange. The store owns the accounts and a swap counter: a swap here just calls
 * the store, and an effect on the counter starts the animation. The lines have then changed
 * content, and springs move them from each other's place back to rest. Line positions are written
 * straight to the elements, while the rotation and the words go through signals.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  output,
  signal,
  untracked,
  viewChildren,
} from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { HapticsService } from '../../../device/haptics.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { ContactOrAccount } from '../../../data/contacts/contact-helpers';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ContactTileComponent } from '../../../design-system/display/contact-tile/contact-tile.component';
import { SpringValue } from './spring';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';

interface HeaderLineItem {
  account: ContactOrAccount | null;
  stage: 'from' | 'to';
}

const swapSpring = { bounce: 0.2, duration: 0.4 };
/** Milliseconds into a swap after which the words "From" and "To" are back in their places. */
const wordsDelay = 57;
/** Milliseconds for which the sheet with the choice still hides the lines. */
const sheetDelay = 120;
/** Pixels between the lines. */
const gap = 8;

/** Who pays and who is paid, each with the way to another choice. Two own accounts can change places. */
@Component({
  selector: 'zt-send-money-header-lines',
  imports: [ContactTileComponent, IconComponent],
  templateUrl: './header-lines.component.html',
  styleUrl: './header-lines.component.scss',
})
export class HeaderLinesComponent {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly modalPages = inject(ModalPagesService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly haptics = inject(HapticsService);
  private readonly trackingService = inject(TrackingService);

  /** The sheet with the choice is closing. */
  readonly afterInteraction = output<void>();
  /**
   * Index i here goes with index i in x and y, so the template must hold no more than two such
   * lines, in the order of items.
   */
  private readonly lines = viewChildren<string, ElementRef<HTMLElement>>('line', {
    read: ElementRef,
  });

  protected readonly items = computed((): HeaderLineItem[] => [
    { account: this.sendMoneyStore.fromInternalAccount(), stage: SendMoneyStage.From },
    {
      account: this.sendMoneyStore.isInternalTransfer()
        ? this.sendMoneyStore.toInternalAccount()
        : this.sendMoneyStore.toExternalContact(),
      stage: SendMoneyStage.To,
    },
  ]);
  protected readonly canSwap = computed(
    () =>
      this.sendMoneyStore.isInternalTransfer() &&
      this.featureFlagService.isFeatureEnabled('sendMoneySwapButton'),
  );

  private isContactSelectorOpen = false;
  /** Each line still shows the word of the place that it comes from. */
  private readonly wordsSwapped = signal(false);
  /**
   * Must stand before x and y: field initialisers run in order, and both hand it to their springs.
   */
  private readonly redraw = () => this.draw();
  protected readonly rotation = signal(0);
  private readonly turn = new SpringValue(() => this.rotation.set(this.turn.position));
  private readonly x = [new SpringValue(this.redraw), new SpringValue(this.redraw)];
  private readonly y = [new SpringValue(this.redraw), new SpringValue(this.redraw)];

  constructor() {
    inject(DestroyRef).onDestroy(() =>
      [this.turn, ...this.x, ...this.y].forEach((value) => value.stop()),
    );
    // The count at creation is the baseline, so swaps made before this component existed aren't
    // played on the effect's first run.
    let shown = this.sendMoneyStore.swapCount();
    effect((onCleanup) => {
      const count = this.sendMoneyStore.swapCount();
      if (count === shown) {
        return;
      }
      shown = count;
      let words: ReturnType<typeof setTimeout>;
      const swap = () => {
        this.animateSwap(count);
        this.wordsSwapped.set(true);
        words = setTimeout(() => this.wordsSwapped.set(false), wordsDelay);
      };
      // Even a delay of 0 puts the animation into a later task. With the selector open it waits
      // 120 ms, so that the movement isn't lost behind the sheet.
      const start = setTimeout(swap, this.isContactSelectorOpen ? sheetDelay : 0);
      // A further swap, or the end of the component, cancels the pending timers; the words are
      // reset here because the timer that would have done it is gone.
      onCleanup(() => {
        clearTimeout(start);
        clearTimeout(words);
        untracked(() => this.wordsSwapped.set(false));
      });
    });
  }

  protected directionOf(stage: HeaderLineItem['stage']): string {
    // For the From stage, true !== false gives "From" at rest, and true !== true gives "To" while
    // the words are swapped. The other line is the mirror image.
    return (stage === SendMoneyStage.From) !== this.wordsSwapped() ? 'From' : 'To';
  }

  async openSelector(stage: HeaderLineItem['stage']): Promise<void> {
    this.trackingService.trackButton(
      stage === SendMoneyStage.From
        ? SendMoneyAnalyticsLabel.amountFromModal
        : SendMoneyAnalyticsLabel.amountToModal,
    );
    // Set before the sheet's page is loaded and cleared after dismissal, so a swap that happens
    // while the sheet is closing still finds it true.
    this.isContactSelectorOpen = true;
    await this.actionSheetService.create(
      { page: await this.modalPages.load('SendMoneyContactSelector'), isModal: true, stage },
      {
        card: true,
        willDismiss: () => this.afterInteraction.emit(),
        didDismiss: () => (this.isContactSelectorOpen = false),
      },
    );
  }

  protected swap(): void {
    this.trackingService.trackButton(SendMoneyAnalyticsLabel.amountSwap);
    this.sendMoneyStore.switchInternalFromAndToAccounts();
  }

  /** The lines have their new content already: they start where the other one was. */
  private animateSwap(count: number): void {
    const [first, second] = this.y;
    const [up, down] = [first.velocity, second.velocity];
    // Saved because the first jump overwrites it. Positions count in line distances: at rest, 0
    // gives 1 and -1, a full exchange; caught midway at 0.3 and -0.3, the lines start at 0.7 and
    // -0.7, where the other one was.
    const place = first.position;
    first.jump(1 - place);
    second.jump(place - 1);
    // The target is the line's own resting place; the starting speed alone pushes the two apart
    // sideways, and the springs bring them back.
    this.x[0].animateTo(0, { ...swapSpring, velocity: -0.75 });
    this.x[1].animateTo(0, { ...swapSpring, velocity: 0.75 });
    first.animateTo(0, { ...swapSpring, velocity: -down });
    second.animateTo(0, { ...swapSpring, velocity: -up });
    // The angle grows with the count, 180, 360, 540, so the turn goes on in one direction instead
    // of swinging back.
    this.turn.animateTo(count * 180, swapSpring);
    void this.haptics.light();
  }

  private draw(): void {
    this.lines().forEach(({ nativeElement: line }, i) => {
      const { position, velocity } = this.y[i];
      const x = this.x[i].position * 100;
      const y = position * (line.offsetHeight + gap);
      line.style.transform = x || y ? `translate(${x}%, ${y}px) rotate(${0.35 * velocity}deg)` : '';
    });
  }
}
