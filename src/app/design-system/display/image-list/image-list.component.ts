/*
 * Shows a tile with a list of points, each with its description beside a picture or an icon. The
 * component only reads its input: every item carries its own content, classes and options, and the
 * template leaves out what an item doesn't set. Without items nothing is rendered, not even the
 * empty tile.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { TileAdditionalOption } from '../../../core/model/widgets';
import type { AssetImage } from '../../foundation/assets/asset-image';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ImgComponent } from '../../foundation/theme/img.component';

/**
 * Picture and icon are checked separately, so an item with both shows the picture first and then
 * the icon. An item with neither gives its description the whole row.
 */
export interface ImageListItem {
  /**
   * Stands in a column 72px wide, which has padding at its sides unless `imageLarge` is set.
   */
  image?: AssetImage;
  /** The picture fills its column. */
  imageLarge?: boolean;
  /**
   * Used only together with `image`; the icon gets no text from here.
   */
  imageAltText?: string;
  /**
   * Drawn in a rounded box.
   */
  iconName?: string;
  /** Mark-up. */
  description?: string;
  /**
   * Becomes the class of the list item, so several names can be given with spaces between them.
   * View encapsulation is off, so global styles can reach them.
   */
  additionalClasses?: string;
  /** "Coming soon" gets a badge. */
  additionalOptions?: TileAdditionalOption[];
}

/** Points that speak for something, each with a picture or an icon. */
@Component({
  selector: 'zt-image-list',
  imports: [BadgeComponent, IconComponent, ImgComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    @if (imageList()?.length) {
      <ul class="zt-image-list">
        @for (item of imageList(); track $index) {
          <li [class]="item.additionalClasses">
            @if (item.image) {
              <div class="zt-image-list__img" [class.zt-image-list__img--large]="item.imageLarge">
                <zt-img [image]="item.image" [imageAltText]="item.imageAltText" />
              </div>
            }
            @if (item.iconName) {
              <zt-icon class="zt-image-list__icon" hasRoundedBox [iconName]="item.iconName" />
            }
            <div class="zt-image-list__description">
              @if (item.additionalOptions?.includes('coming-soon')) {
                <zt-badge
                  class="zt-image-list__coming-soon-badge"
                  label="Coming soon"
                  theme="orange"
                  [isCapitalized]="false"
                />
              }
              <p class="zt-image-list__description-copy" [innerHTML]="item.description"></p>
            </div>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    .zt-image-list {
      display: grid;
      gap: var(--zt-space-5);
      margin: 0;
      padding: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
      list-style: none;

      li {
        display: flex;
        gap: var(--zt-space-3);
      }
    }

    .zt-image-list__img {
      flex: none;
      width: 72px;
      padding-inline: var(--zt-space-2);
      text-align: center;
    }

    .zt-image-list__img--large {
      padding-inline: 0;
    }

    .zt-image-list__icon {
      flex: none;
    }

    .zt-image-list__description {
      flex: 1;
      align-self: center;
      min-width: 0;
    }
  `,
})
export class ImageListComponent {
  /**
   * Null and undefined are treated like an empty list, so a parent can bind a value that isn't
   * there yet. Items are tracked by position and need no key.
   */
  readonly imageList = input<readonly ImageListItem[] | null>();
}
