/*
 * Draws one suggested task as a card with an optional icon, image, title, message, link and remove
 * button, each present only when its input asks for it. The component keeps no state: inputs
 * decide what appears, and taps on the link or the remove button go out as events without a value.
 * The host therefore has to know which task a tile stands for, and has to take the tile away
 * itself after a remove event.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { AssetImage } from '../../foundation/assets/asset-image';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';
import { ImgComponent } from '../../foundation/theme/img.component';

/** What a list of suggested tasks holds; the host calls `action` when the tile's link is tapped. */
export interface ToDoTileItem {
  /** Mark-up, as the message. */
  title?: string;
  /**
   * Bound as inner HTML like the title, so characters such as < and & are read as mark-up.
   */
  message?: string;
  icon?: string;
  image?: AssetImage;
  imageAltText?: string;
  /**
   * Has an effect only together with linkText, because the icon is drawn inside the link.
   */
  linkIcon?: string;
  linkText?: string;
  /**
   * The tile never receives this function. It only emits its own action event, and the host has to
   * make the call.
   */
  action?: () => void;
}

/** A task that the bank suggests. Without title and message there is nothing. */
@Component({
  selector: 'zt-to-do-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [ButtonComponent, IconComponent, ImgComponent, LinkComponent],
  template: `
    @if (title() || message()) {
      <div class="zt-to-do-tile zt-envelope" [class.zt-envelope--featured]="isFeatured()">
        @if (icon()) {
          <zt-icon
            class="zt-to-do-tile__icon"
            zt-automation-id="to-do-tile-icon"
            [iconName]="icon()"
            [isFilled]="iconIsFilled()"
            [hasRoundedBox]="!iconIsFilled()"
          />
        }
        @if (image()) {
          <zt-img
            class="zt-to-do-tile__image"
            zt-automation-id="to-do-tile-image"
            [image]="image()"
            [imageAltText]="imageAltText() ?? ''"
          />
        }
        <div class="zt-to-do-tile__texts">
          @if (title()) {
            <h3 class="h4" [innerHTML]="title()"></h3>
          }
          @if (message()) {
            <p zt-automation-id="to-do-tile-message" [innerHTML]="message()"></p>
          }
          @if (linkText()) {
            <zt-link
              class="zt-to-do-tile__link"
              zt-automation-id="to-do-tile-link"
              [hasIcon]="!!linkIcon()"
              [iconName]="linkIcon()"
              (linkClick)="action.emit()"
            >
              {{ linkText() }}
            </zt-link>
          }
        </div>
        @if (hasRemove()) {
          <zt-button
            class="zt-to-do-tile__remove"
            isTransparent
            noPadding
            buttonClass="zt-to-do-tile__remove-button"
            zt-automation-id="to-do-tile-remove"
            [isBlock]="false"
            (buttonClick)="remove.emit()"
          >
            <i class="zt-ico zt-ico-x" aria-hidden="true"></i>
            <span class="sr-only">Hide this To Do item</span>
          </zt-button>
        }
      </div>
    }
  `,
  styleUrl: './to-do-tile.component.scss',
})
export class ToDoTileComponent {
  readonly title = input<string>();
  readonly message = input<string>();
  readonly icon = input<string>();
  /**
   * Also decides the box: a filled icon has no rounded box, and one that isn't filled gets it.
   */
  readonly iconIsFilled = input(false, { transform: booleanAttribute });
  readonly image = input<AssetImage>();
  /**
   * When missing, the image gets an empty alternative text.
   */
  readonly imageAltText = input<string>();
  readonly linkText = input<string>();
  readonly linkIcon = input<string>();
  readonly isFeatured = input(false, { transform: booleanAttribute });
  /**
   * Off by default, so a tile can't be hidden by the customer unless the host asks for the button.
   */
  readonly hasRemove = input(false, { transform: booleanAttribute });

  readonly action = output<void>();
  /**
   * Nothing is hidden here. The tile stays until the host stops rendering it or clears both title
   * and message.
   */
  readonly remove = output<void>();
}
