/*
 * Draws a row of router links shaped like a switch. It keeps no state of its own: a tap navigates,
 * and the router's present address decides which link is marked, both in style and, through
 * `aria-current`, for screen readers.
 */
import { Component, input } from '@angular/core';
import { RouterLink, RouterLinkActive } from '@angular/router';

export interface ToggleRoute {
  /**
   * Also the key by which the list is tracked, so it must differ between the routes.
   */
  label: string;
  /**
   * The match is not exact: a link to `/cards` stays marked on `/cards/lock` too.
   */
  routerLink: string | unknown[];
}

/** A switch between two pages. */
@Component({
  selector: 'zt-toggle-routes',
  imports: [RouterLink, RouterLinkActive],
  template: `
    <ul class="zt-toggle-routes">
      @for (route of routes(); track route.label) {
        <li>
          <a
            class="zt-toggle-routes__item"
            routerLinkActive="zt-toggle-routes__item--active"
            ariaCurrentWhenActive="page"
            [routerLink]="route.routerLink"
          >
            {{ route.label }}
          </a>
        </li>
      }
    </ul>
  `,
  styles: `
    .zt-toggle-routes {
      display: flex;
      gap: var(--zt-space-1);
      margin: 0;
      padding: var(--zt-space-1);
      border: 1px solid var(--zt-line-control);
      border-radius: 28px;
      list-style: none;
    }

    li {
      display: flex;
      flex: 1;
    }

    .zt-toggle-routes__item {
      flex: 1;
      display: grid;
      place-items: center;
      min-height: 44px;
      border-radius: 24px;
      color: var(--zt-text-primary);
      font-weight: 600;
      text-align: center;
      text-decoration: none;
    }

    .zt-toggle-routes__item--active {
      background: var(--zt-toggle-color);
      color: var(--zt-text-inverted);
    }
  `,
})
export class ToggleRoutesComponent {
  readonly routes = input<ToggleRoute[]>([]);
}
