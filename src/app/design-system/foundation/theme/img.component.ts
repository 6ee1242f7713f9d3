import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { AssetImage } from '../assets/asset-image';
import { getThemedImagePath } from '../assets/image-paths';
import { AppThemeService } from './app-theme.service';
import { ImagesService } from './images.service';

export interface ResponsiveImage {
  /** A key, or a path while the image service is off. */
  image?: AssetImage | (string & {}) | null;
  /** The screen width from which it shows, such as "768px". */
  breakpoint: string;
  altText: string;
}

/** Pictures that have arrived once: a row that is reused shows them at once. */
const knownPictures = new Set<string>();

/** A picture of the app in the customer's theme, by its key. */
@Component({
  selector: 'zt-img',
  encapsulation: ViewEncapsulation.None,
  host: { '[class.u-block]': 'isBlock()' },
  template: `
    @if (sources(); as sources) {
      <picture>
        @for (source of sources; track $index; let last = $last) {
          @if (source.path) {
            @if (last) {
              <img class="zt-img" [src]="source.path" [alt]="source.altText" (error)="fallBack()" />
            } @else {
              <source [srcset]="source.path" [media]="source.media" />
            }
          }
        }
      </picture>
    } @else if (path(); as path) {
      <img
        class="zt-img"
        zt-automation-id="zt-img"
        [class.zt-img--awaited]="!useImageService() && !hasArrived()"
        [class.u-block]="isBlock()"
        [src]="path"
        [alt]="hasArrived() ? imageAltText() : ''"
        (load)="arrive(path)"
        (error)="fallBack()"
      />
    }
  `,
  styles: `
    zt-img:not(.u-block) {
      display: inline-block;
    }
    .zt-img {
      max-width: 100%;
      vertical-align: middle;
    }
    // It may not exist: browsers draw it torn until they have said so.
    .zt-img--awaited {
      visibility: hidden;
    }
  `,
})
export class ImgComponent {
  private readonly images = inject(ImagesService);
  private readonly theme = toSignal(inject(AppThemeService).currentTheme$, { requireSync: true });

  /** A key of the app's pictures, or a path while `useImageService` is off. */
  readonly image = input<AssetImage | (string & {}) | null>();
  /** Shown when there is no `image` or when it fails to load. */
  readonly imageFallback = input<AssetImage | null>();
  readonly imageAltText = input<string | null | undefined>('');
  readonly isBlock = input(false, { transform: booleanAttribute });
  readonly useImageService = input(true);
  /** Pictures by screen width, in place of the single one. */
  readonly responsiveImages = input<ResponsiveImage[] | null>();

  readonly useFallbackImage = output<void>();

  /** What is shown now; a new picture starts afresh after a failure. */
  private readonly choice = linkedSignal<
    { image: unknown; fallback: unknown },
    'image' | 'fallback' | 'none'
  >({
    source: () => ({ image: this.image(), fallback: this.imageFallback() }),
    computation: ({ image }) => (image || !this.useImageService() ? 'image' : 'fallback'),
  });

  private readonly lastArrived = signal('');
  /** Until then the picture has no text: browsers draw a torn one beside it. */
  protected readonly hasArrived = computed(
    () => this.lastArrived() === this.path() || knownPictures.has(this.path()),
  );

  protected readonly path = computed(() => {
    switch (this.choice()) {
      case 'image':
        return this.pathOf(this.image());
      case 'fallback':
        return this.themedPath(this.imageFallback());
      case 'none':
        return '';
    }
  });

  protected readonly sources = computed(() =>
    this.responsiveImages()
      ?.toSorted((a, b) => parseFloat(b.breakpoint) - parseFloat(a.breakpoint))
      .map(({ image, breakpoint, altText }) => ({
        path: this.pathOf(image),
        media: `(min-width: ${breakpoint})`,
        altText,
      })),
  );

  protected arrive(path: string): void {
    knownPictures.add(path);
    this.lastArrived.set(path);
  }

  protected fallBack(): void {
    const fallback = this.imageFallback();
    if (!fallback || fallback === this.image()) {
      this.choice.set('none');
      return;
    }
    this.useFallbackImage.emit();
    this.choice.set('fallback');
  }

  private pathOf(image: string | null | undefined): string {
    return this.useImageService() ? this.themedPath(image) : this.images.buildPath(image);
  }

  private themedPath(key: string | null | undefined): string {
    return this.images.buildPath(getThemedImagePath(key as AssetImage, this.theme()));
  }
}
