/*
 * Turns an icon name and a few switches into the classes of a single element, and sets its
 * accessibility attributes by whether there is a label. It holds no state beyond its inputs.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';

/** A glyph of the icon font, in the colour of its text. Without a label screen readers pass over it. */
@Component({
  selector: 'zt-icon',
  encapsulation: ViewEncapsulation.None,
  template: `
    <i
      [class]="classes()"
      [class.zt-icon--filled]="isFilled()"
      [class.zt-icon--outlined]="isOutlined()"
      [class.zt-icon--small]="isSmall()"
      [class.zt-icon--large]="isLarge()"
      [class.zt-icon--has-label]="iconLabel()"
      [class.zt-icon--has-rounded-box]="hasRoundedBox()"
      [class.zt-icon--block]="isBlock()"
      [attr.aria-hidden]="!iconLabel()"
      [attr.aria-label]="iconLabel() || null"
      [attr.role]="iconLabel() ? 'text' : null"
    ></i>
  `,
  styleUrl: './icon.component.scss',
})
export class IconComponent {
  readonly iconName = input<string | null | undefined>('');
  readonly isFilled = input(false, { transform: booleanAttribute });
  readonly isOutlined = input(false, { transform: booleanAttribute });
  readonly isSmall = input(false, { transform: booleanAttribute });
  readonly isLarge = input(false, { transform: booleanAttribute });
  readonly hasRoundedBox = input(false, { transform: booleanAttribute });
  readonly isBlock = input(false, { transform: booleanAttribute });
  readonly additionalClasses = input<string | null | undefined>('');
  /**
   * Null, undefined and an empty text all count as no label: the icon is then hidden from screen
   * readers and has neither role nor label attribute.
   */
  readonly iconLabel = input<string | null | undefined>('');

  /**
   * A missing name or extra class becomes empty text, so "null" never ends up as a class. The name
   * "close" without extras gives "zt-icon zt-ico zt-ico-close" and a harmless trailing space.
   */
  protected readonly classes = computed(
    () => `zt-icon zt-ico zt-ico-${this.iconName() ?? ''} ${this.additionalClasses() ?? ''}`,
  );
}
