/*
 * Gives the inherited link another template and another way to follow an address. A press never
 * reaches the browser's own navigation: it is cancelled, the address goes to
 * `InAppBrowserService`, and then the parent hears of it through `linkClick`. The remaining inputs
 * come from `LinkComponent`.
 */
import { Component, inject, input, ViewEncapsulation } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { RippleComponent } from '../ripples/ripple.component';
import { InAppBrowserService } from './in-app-browser.service';
import { LinkComponent } from './link.component';

/** A link to a page outside the app. It opens there, never in the app's own view. */
@Component({
  selector: 'zt-link-external',
  imports: [IconComponent, RippleComponent],
  encapsulation: ViewEncapsulation.None,
  host: { '[class.zt-link--color-inherit]': 'isBlock() && !altColour()' },
  template: `
    <a
      class="zt-link"
      [class]="linkClass()"
      [class.zt-link--alt-colour]="altColour()"
      [class.zt-link--has-icon]="hasIcon()"
      [attr.href]="linkHref()"
      [attr.aria-label]="srLabel() || null"
      [attr.target]="linkTarget()"
      [attr.role]="roleAttribute() || null"
      [attr.aria-expanded]="ariaExpanded() ?? null"
      [attr.block]="isBlock() ? '' : null"
      [attr.zt-tap-state]="isBlock() ? null : ''"
      (click)="follow($event)"
    >
      <span role="text">
        <span [class.zt-link__inner]="altColour()"><ng-content /></span>
        <span class="sr-only">; opens in a new window</span>
      </span>
      @if (hasIcon()) {
        <zt-icon
          isBlock
          class="zt-link__icon"
          zt-automation-id="zt-link-icon"
          [iconName]="iconName()"
        />
      }
      <zt-ripple [showRipple]="isBlock() && showRipple()" />
    </a>
  `,
  styleUrl: './link.component.scss',
})
export class LinkExternalComponent extends LinkComponent {
  private readonly inAppBrowserService = inject(InAppBrowserService);

  /**
   * Must be bound, though null is allowed: then the anchor has no `href` and the service opens
   * nothing.
   */
  override readonly linkHref = input.required<string | null | undefined>();
  /**
   * Only sets the attribute. `follow` cancels the click, so another value does not change where
   * the page opens.
   */
  override readonly linkTarget = input<string | null | undefined>('_blank');
  override readonly iconName = input<string | null | undefined>('external-link');

  /**
   * Without `preventDefault` the anchor would open the address a second time. `linkClick` is
   * emitted even if the service turns the address down, so it is no proof that a page opened.
   * `routerLinkHref` plays no part here, unlike in the base class.
   */
  protected override follow(event: MouseEvent): void {
    event.preventDefault();
    this.inAppBrowserService.createLink(this.linkHref());
    this.linkClick.emit(event);
  }
}
