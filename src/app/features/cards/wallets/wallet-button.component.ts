/*
 * Draws one button for two element names and picks the wallet's name, label and icon by the tag it
 * was placed with. A click emits the card id it was given, so the parent needn't look it up again.
 */
import { Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** The button of a phone's wallet, as the wallet's maker wants it to look. */
@Component({
  selector: 'zt-apple-wallet-button, zt-google-pay-button',
  imports: [ImgComponent],
  template: `
    @if (cardId(); as cardId) {
      <button type="button" (click)="buttonClick.emit(cardId)">
        <zt-img [image]="wallet().image" [imageAltText]="wallet().name" />
        {{ wallet().label }}
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
      justify-content: center;
      width: 100%;
      min-height: 48px;
      border: 1px solid var(--zt-color-neutral-5);
      border-radius: 24px;
      background: #000;
      color: #fff;
      font: var(--zt-font-h4);

      &:active {
        opacity: 0.7;
      }
    }

    zt-img {
      width: 32px;
    }
  `,
})
export class WalletButtonComponent {
  /**
   * The tag of an element can't change, so this is read once. A renamed selector must be changed
   * here too, or the Apple button would turn into the Google one.
   */
  private readonly isApple =
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.localName ===
    'zt-apple-wallet-button';

  /** Without one there is no button. */
  readonly cardId = input<string | null>();

  /**
   * Always carries an id, since the template draws the button only for a card id that isn't empty.
   */
  readonly buttonClick = output<string>();

  protected readonly wallet = computed(() =>
    this.isApple
      ? ({ name: 'Apple Wallet', label: 'Add to Apple Wallet', image: 'appleWalletIcon' } as const)
      : ({ name: 'Google Pay', label: 'Add to Google Wallet', image: 'googleWalletIcon' } as const),
  );
}
