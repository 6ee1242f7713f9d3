/*
 * Draws a payee's logo in a circle and falls back to a receipt icon. The address is computed from
 * the input, and the load and error events of the image set two signals that decide whether it is
 * hidden, shown or replaced.
 */
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { ImagesService } from '../../design-system/foundation/theme/images.service';

/** Who is paid, as a round picture: the logo if there is one, else a receipt. */
@Component({
  selector: 'mb-bill-picture',
  imports: [IconComponent],
  host: { '[class.large]': 'isLarge()' },
  template: `
    @if (logo() && !isMissing()) {
      <img
        alt=""
        [src]="logo()"
        [class.awaited]="arrived() !== logo()"
        (load)="arrived.set(logo())"
        (error)="isMissing.set(true)"
      />
    } @else {
      <zt-icon isBlock iconName="receipt" />
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      width: 40px;
      height: 40px;
      overflow: hidden;
      border-radius: 50%;
      background: var(--zt-icon-fill-color);
      color: var(--zt-icon-filled-text-color);
      font-size: 20px;
    }

    :host(.large) {
      width: 64px;
      height: 64px;
      font-size: 32px;
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    // Browsers draw a missing picture torn until they have said so.
    .awaited {
      visibility: hidden;
    }
  `,
})
export class BillPictureComponent {
  private readonly imagesService = inject(ImagesService);

  readonly iconUrl = input<string | null>();
  readonly isLarge = input(false, { transform: booleanAttribute });

  protected readonly logo = computed(() => this.imagesService.buildPath(this.iconUrl()));
  /**
   * Holds the address that has loaded instead of a yes or no. When the logo changes from A to B it
   * still says A, so the image is hidden until B arrives.
   */
  protected readonly arrived = signal('');
  /**
   * Falls back to false when the address changes, so one failed logo does not keep the next from
   * being tried.
   */
  protected readonly isMissing = linkedSignal({ source: this.logo, computation: () => false });
}
