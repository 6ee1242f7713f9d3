import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  TemplateRef,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalService } from '../../../core/overlays/modal.service';
import { BadgeTheme } from '../../../core/model/widgets';
import { ToDoTileComponent, ToDoTileItem } from '../../display/to-do-tile/to-do-tile.component';
import { AnimationComponent } from '../animation/animation.component';
import type { AssetImage } from '../assets/asset-image';
import type { LottieAnimationFile } from '../assets/lottie-animation-file';
import { BadgeComponent } from '../badge/badge.component';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';
import { LinkExternalComponent } from '../links/link-external.component';
import { ImgComponent } from '../theme/img.component';
import { ActionSheetHeaderType, ActionSheetTheme } from './action-sheet-data';

const gradients: Record<ActionSheetTheme, string> = {
  'blue-aqua': 'linear-gradient(295deg, #73f7de 1.75%, var(--zt-color-blue-dark) 94.75%)',
  'purple-coral':
    'linear-gradient(115deg, var(--zt-color-purple) 5.2%, var(--zt-color-red) 98.47%)',
  'purple-light': 'linear-gradient(var(--zt-color-purple-lighter), #7b22ffa3)',
  'purple-white': 'var(--zt-action-sheet-background-gradient)',
  'solid-grey': 'var(--zt-color-neutral-1)',
  'solid-aqua-light': 'var(--zt-color-aqua-light)',
};

/**
 * The frame of every sheet: header, content, buttons. Opened by `ActionSheetService` it is
 * `zt-action-sheet`; by `ActionSheetV2Service` `zt-action-sheet-v2`, which can be dragged away and
 * closes itself when it is cancelled.
 */
@Component({
  selector: 'zt-action-sheet, zt-action-sheet-v2',
  imports: [
    AnimationComponent,
    BadgeComponent,
    ButtonComponent,
    IconComponent,
    ImgComponent,
    IonContent,
    LinkExternalComponent,
    NgTemplateOutlet,
    ToDoTileComponent,
  ],
  host: {
    '[class.v2]': 'isV2()',
    '(click)': 'tap($event)',
    // Ionic then drags the sheet away only from the top of its content.
    '[class.ion-content-scroll-host]': 'isV2() && !fullPage()',
    '[class.zt-action-sheet-v2--full-page]': 'fullPage()',
  },
  templateUrl: './action-sheet.component.html',
  styleUrl: './action-sheet.component.scss',
})
export class ActionSheetComponent {
  private readonly modalService = inject(ModalService);
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;

  readonly title = input<string | null>();
  readonly subTitles = input<string[]>();
  /** The basic header is read out but not shown. */
  readonly hideTitle = input(false, { transform: booleanAttribute });
  /** A link in the basic header that takes the choice back. */
  readonly enableClear = input(false, { transform: booleanAttribute });
  readonly clearTitle = input('Clear');
  /** Label of the main button; without it there is none. */
  readonly submitTitle = input<string | null>();
  readonly disableSubmitButton = input(false, { transform: booleanAttribute });
  readonly secondaryButtonText = input<string | null>();
  readonly headerType = input<ActionSheetHeaderType>(ActionSheetHeaderType.BASIC_HEADER);

  // Gradient header.
  readonly gradientType = input<ActionSheetTheme>(ActionSheetTheme.PURPLE_CORAL);
  readonly image = input<AssetImage | null>();
  readonly imageAltText = input('action sheet image');
  readonly animation = input<LottieAnimationFile | null>();
  readonly animationAllowDarkTheme = input(true);
  readonly badgeText = input<string | null>();
  readonly badgeTheme = input<BadgeTheme>('orange');

  // Icon header.
  readonly headerIconName = input<string | null>();
  /** "orangeDark", "info" or a class of the caller's. */
  readonly headerIconColor = input<string | null>();
  readonly externalLinkCopy = input<string | null>();
  readonly externalLinkUrl = input<string | null>();

  readonly todo = input<ToDoTileItem | null>();
  readonly headerTodo = input<ToDoTileItem | null>();
  readonly contentTodos = input<ToDoTileItem[] | null>();
  readonly contentExternalLinkText = input<string | null>();
  readonly contentExternalLinkUrl = input<string | null>();
  readonly contentLinkText = input<string | null>();

  /** Second version: its look and ways of closing. */
  readonly isV2 = input(this.host.localName === 'zt-action-sheet-v2', {
    transform: booleanAttribute,
  });
  /** Second version: as tall as the page. */
  readonly fullPage = input(false, { transform: booleanAttribute });
  /** Second version: a close button in the basic header. */
  readonly close = input(false, { transform: booleanAttribute });
  /** Second version: a view between header and content. */
  readonly preContent = input<(() => TemplateRef<unknown> | null | undefined) | null>();

  readonly apply = output<void>();
  readonly cancelEvent = output<void>();
  readonly clear = output<void>();
  readonly secondaryAction = output<void>();
  readonly contentLinkClick = output<void>();

  protected readonly HeaderType = ActionSheetHeaderType;
  protected readonly gradient = computed(() => gradients[this.gradientType()]);
  protected readonly hasBasicHeader = computed(
    () =>
      this.headerType() === ActionSheetHeaderType.BASIC_HEADER ||
      (this.isV2() && this.headerType() === ActionSheetHeaderType.BASIC_HEADER_WITHOUT_DIVIDER),
  );

  /** The first version fills the screen: a tap beside the sheet is one on the frame itself. */
  protected tap(tap: Event): void {
    if (!this.isV2() && tap.target === this.host) {
      this.cancel();
    }
  }

  protected cancel(): void {
    this.cancelEvent.emit();
    if (this.isV2()) {
      void this.modalService.dismiss();
    }
  }
}
