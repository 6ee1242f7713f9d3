import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { EmptyLinkHref } from '../../../core/model/app-constants';
import { RoutingService } from '../../../core/routing/routing.service';
import { IconComponent } from '../icon/icon.component';
import { RippleComponent } from '../ripples/ripple.component';

/** A text link. Without an address it only reports the press, as a button in the look of a link. */
@Component({
  selector: 'zt-link',
  imports: [IconComponent, NgTemplateOutlet, RippleComponent],
  encapsulation: ViewEncapsulation.None,
  host: { '[class.zt-link--color-inherit]': 'isBlock() && !altColour()' },
  templateUrl: './link.component.html',
  styleUrl: './link.component.scss',
})
export class LinkComponent {
  private readonly routingService = inject(RoutingService);

  readonly linkHref = input<string | null>();
  /** A page of the app. */
  readonly routerLinkHref = input<string | null>();
  /** "_blank" also tells screen readers that a new window opens. */
  readonly linkTarget = input<string | null>();
  readonly linkClass = input<string | null>();
  readonly srLabel = input<string | null>();
  readonly roleAttribute = input<string | null>();
  readonly ariaExpanded = input<boolean | null>();
  readonly hasIcon = input(true, { transform: booleanAttribute });
  readonly iconName = input<string | null>();
  readonly iconLeft = input(false, { transform: booleanAttribute });
  readonly smallIcon = input(true, { transform: booleanAttribute });
  readonly largeIcon = input(false, { transform: booleanAttribute });
  /** A row as wide as its place instead of a word in the text. */
  readonly isBlock = input(false, { transform: booleanAttribute });
  readonly altColour = input(false, { transform: booleanAttribute });
  readonly showRipple = input(true, { transform: booleanAttribute });

  readonly linkClick = output<MouseEvent>();

  protected readonly address = computed(
    () => this.routerLinkHref() || this.linkHref() || EmptyLinkHref,
  );
  /** What only links with an address of their own carry. */
  protected readonly own = computed(() =>
    this.routerLinkHref()
      ? null
      : {
          label: this.srLabel() || null,
          target: this.linkTarget() || null,
          role: this.roleAttribute() || null,
          expanded: this.ariaExpanded() ?? null,
        },
  );

  protected follow(event: MouseEvent): void {
    this.linkClick.emit(event);
    const route = this.routerLinkHref();
    if (route || !this.linkHref()) {
      event.preventDefault();
    }
    if (route) {
      void this.routingService.navigateForward(route);
    }
  }
}
