/*
 * Draws a notice box whose colour class and icon both follow `type`. The template chooses between
 * the icon and `preText`, then adds title, message and projected content below one another. Inputs
 * are signals, so a change to them redraws the box. Focus is the exception: it is handled once,
 * after the first render.
 */
import {
  booleanAttribute,
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  ViewEncapsulation,
} from '@angular/core';
import { InfoType } from '../../../core/model/widgets';
import { AssetImage } from '../../foundation/assets/asset-image';
import { ImgComponent } from '../../foundation/theme/img.component';

/**
 * Typed as a full `Record`, so a new `InfoType` member will not compile until it has a picture
 * here. The two default types share the grey one.
 */
const infoBoxIcons: Record<InfoType, AssetImage> = {
  [InfoType.Default]: AssetImage.infoGrey,
  [InfoType.DefaultLowPriority]: AssetImage.infoGrey,
  [InfoType.Error]: AssetImage.errorRed,
  [InfoType.Warning]: AssetImage.warningYellow,
  [InfoType.Info]: AssetImage.infoBlue,
};

/** A notice in the flow of a page, with room for more content under its message. */
@Component({
  selector: 'zt-info-box',
  encapsulation: ViewEncapsulation.None,
  imports: [ImgComponent],
  template: `
    <div class="zt-info-box" tabindex="-1" [class]="'zt-info-box--' + type()">
      @if (!preText()) {
        <zt-img class="zt-info-box__icon" [image]="icon()" />
      }
      <div class="zt-info-box__text">
        @if (title()) {
          <p class="zt-info-box__title">
            <strong zt-automation-id="info-box-title">{{ title() }}</strong>
          </p>
        }
        @if (preText() || message()) {
          <p>
            @if (preText()) {
              <strong class="zt-info-box__pre-text">{{ preText() }}</strong>
            }
            <span zt-automation-id="info-box-message">{{ message() }}</span>
          </p>
        }
        <div class="zt-info-box__content"><ng-content /></div>
      </div>
    </div>
  `,
  styleUrl: './info-box.component.scss',
})
export class InfoBoxComponent {
  /**
   * The host element, kept so that the focus step can search inside this box and not the whole
   * page.
   */
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly type = input<InfoType | undefined>(InfoType.Info);
  readonly title = input<string | null>();
  readonly message = input<string | null>();
  /** Bold text before the message; it takes the icon's place. */
  readonly preText = input<string | null>();
  /**
   * Read once after the first render; switching it on later moves no focus.
   */
  readonly focusOnInit = input(false, { transform: booleanAttribute });
  /** No notice has a bar at its side any more; pages may still say so. */
  readonly disableLeftBorder = input(false, { transform: booleanAttribute });

  /**
   * An undefined `type` counts as `Info`. The second fallback catches a run-time value that has no
   * entry in the table, so the image input still gets a picture.
   */
  protected readonly icon = computed(
    () => infoBoxIcons[this.type() ?? InfoType.Info] ?? AssetImage.infoBlue,
  );

  constructor() {
    // The box does not exist yet while the constructor runs, so the query has to wait for the
    // render. The `tabindex="-1"` in the template is what lets a plain `div` take focus from
    // script while staying out of the tab order.
    afterNextRender(() => {
      if (this.focusOnInit()) {
        this.element.querySelector<HTMLElement>('.zt-info-box')?.focus();
      }
    });
  }
}
