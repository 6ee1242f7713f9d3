import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { ContactType } from '../../../data/payments/payments';
import { AssetImage } from '../../foundation/assets/asset-image';
import { ColorClass } from '../../foundation/assets/color-class';
import { ImgComponent } from '../../foundation/theme/img.component';

/** The colour by the last character of the initials. */
const profileInitialsColours: [characters: string, colour: ColorClass][] = [
  ['02cdgw', ColorClass.red],
  ['17iky', ColorClass.purpleLighter],
  ['368hn', ColorClass.yellow],
  ['49otu', ColorClass.blue],
  ['5abrv', ColorClass.orange],
  ['efjmq', ColorClass.purple],
  ['lpsxz', ColorClass.aqua],
];
const defaultProfileInitialsColour = ColorClass.aquaLight;

/** Colours on which black initials cannot be read. */
const darkColours: readonly string[] = [
  ColorClass.aquaDarker,
  ColorClass.orangeDarker,
  ColorClass.purple,
  ColorClass.purpleDarker,
  ColorClass.redDarker,
];

/** Stands for a person, a payee or an account: two initials, always in the same colour for the same name, or the bank's mark. */
@Component({
  selector: 'zt-profile-initials',
  encapsulation: ViewEncapsulation.None,
  imports: [ImgComponent],
  template: `
    @if (hasInitial()) {
      <span
        class="zt-profile-initials__icon"
        [class]="background() ? 'zt-profile-initials__icon--' + background() : ''"
        [class.zt-profile-initials__icon--medium]="medium()"
        [class.zt-profile-initials__icon--large]="large()"
        [class.zt-profile-initials__icon--square]="isSquare()"
        [class.zt-profile-initials__icon--monochrome]="monochrome()"
        [class.zt-profile-initials__icon--dark]="dark()"
        [style.background]="fill()"
      >
        {{ initials() }}
      </span>
    } @else {
      <span
        class="zt-profile-initials__icon zt-profile-initials__icon--square"
        [class]="background() ? 'zt-profile-initials__icon--' + background() : ''"
        [style.background]="fill()"
      >
        <zt-img class="zt-profile-initials__logo" [image]="logo" imageAltText="" />
      </span>
    }
  `,
  styleUrl: './profile-initials.component.scss',
})
export class ProfileInitialsComponent {
  readonly hasInitial = input(true);
  readonly medium = input(false, { transform: booleanAttribute });
  readonly large = input(false, { transform: booleanAttribute });
  readonly isSquare = input<boolean>();
  /** Grey: for lists, where a column of colours would shout. */
  readonly monochrome = input(false, { transform: booleanAttribute });
  /** Fixes the colour. */
  readonly backgroundColor = input<ColorClass>();
  /** Any value leaves the mark without a background. */
  readonly internalType = input<unknown>();
  readonly accountType = input<ContactType>();
  readonly isJoint = input<boolean>();
  readonly label = input<string | null>();

  protected readonly logo = AssetImage.paymentsDigiDots;

  protected readonly initials = computed(() => [...(this.label() ?? '')].slice(0, 2).join(''));
  protected readonly background = computed<ColorClass | undefined>(() => {
    if (this.backgroundColor() || this.internalType() || this.monochrome()) {
      return this.backgroundColor();
    }
    if (this.accountType() === ContactType.internalAccount) {
      return this.isJoint() ? ColorClass.purple : ColorClass.aquaLight;
    }
    const last = [...this.initials()].at(-1)?.toLowerCase();
    const match = profileInitialsColours.find(([characters]) => last && characters.includes(last));
    return match?.[1] ?? defaultProfileInitialsColour;
  });
  protected readonly fill = computed(() =>
    this.background() ? `var(--zt-${this.background()})` : null,
  );
  protected readonly dark = computed(() => darkColours.includes(this.background() ?? ''));
}
