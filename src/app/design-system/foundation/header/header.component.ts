import {
  booleanAttribute,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Platform } from '@ionic/angular/platform';
import { BackButtonPriority } from '../../../core/overlays/back-button-priority';
import { RoutingService } from '../../../core/routing/routing.service';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';

const comparable = (text: string) => text.toUpperCase().trim();

/** The bar at the top of a page. The page frames place it; it goes back by itself. */
@Component({
  selector: 'zt-header',
  imports: [ButtonComponent, IconComponent],
  encapsulation: ViewEncapsulation.None,
  host: { '[class.zt-header--collapsed]': 'collapseHeader()' },
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
})
export class HeaderComponent {
  private readonly routingService = inject(RoutingService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly hideBackButton = input(false, { transform: booleanAttribute });
  /** The device's and the browser's back button wait, too. */
  readonly disableBackButton = input(false, { transform: booleanAttribute });
  /** Stands at the end of the bar, or at its start when there is no back button. */
  readonly showCancelButton = input(false, { transform: booleanAttribute });
  readonly closeText = input('Close');
  readonly title = input<string | null>();
  /** Shown only beside a title, and when it says something else. */
  readonly subTitle = input<string | null>();
  readonly hasHeaderLogo = input(false, { transform: booleanAttribute });
  readonly hasMoonHeader = input(false, { transform: booleanAttribute });
  /** No bar at all; screen readers still hear the title. */
  readonly collapseHeader = input(false, { transform: booleanAttribute });
  readonly showInfoButton = input(false, { transform: booleanAttribute });
  readonly showPeriodPicker = input(false, { transform: booleanAttribute });
  readonly showAccountPicker = input(false, { transform: booleanAttribute });

  readonly backButtonClick = output<void>();
  readonly cancelButtonClick = output<MouseEvent>();
  readonly infoButtonClick = output<MouseEvent>();

  protected readonly closeAtStart = computed(
    () => this.showCancelButton() && this.hideBackButton(),
  );

  /** What stands at the end of the bar. More than it has room for is a mistake of the page. */
  protected readonly end = computed(() => {
    const close = this.showCancelButton() && !this.hideBackButton();
    const info = this.showInfoButton();
    const periodPicker = this.showPeriodPicker();
    const accountPicker = this.showAccountPicker();
    if ((close && (info || periodPicker)) || (info && periodPicker)) {
      throw new Error('invalid header button combination!');
    }
    if (accountPicker && (close || info || this.title())) {
      throw new Error('invalid header button combination for account picker!');
    }
    return { close, info, periodPicker, accountPicker };
  });

  protected readonly shownSubTitle = computed(() => {
    const title = this.title();
    const subTitle = this.subTitle();
    return title && subTitle && comparable(title) !== comparable(subTitle) ? subTitle : '';
  });

  constructor() {
    inject(Platform)
      .backButton.pipe(takeUntilDestroyed())
      .subscribe(({ register }) => {
        if (this.disableBackButton() && this.element.checkVisibility()) {
          register(BackButtonPriority.Held, () => undefined);
        }
      });
  }

  protected async goBack(): Promise<void> {
    this.backButtonClick.emit();
    await this.routingService.navigateBackward();
  }
}
