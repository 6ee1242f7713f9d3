/*
 * Draws a list of links with icon and label and, on a click, calls the function that came with the
 * link and passes the event on.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';

export interface EntryLink {
  iconName: string;
  /**
   * Also the key by which the template tracks the entries, so labels should differ within a list.
   */
  label: string;
  /**
   * Called as a method of the link object, so a function that needs its own component as "this"
   * must be an arrow function or bound.
   */
  linkClick: (event: Event) => void;
  ztAutomationId: string;
}

/** The answers to a sheet's one question; each leads somewhere. */
@Component({
  selector: 'zt-entry-links',
  imports: [IconComponent, LinkComponent],
  template: `
    <ul>
      @for (link of links(); track link.label) {
        <li>
          <zt-link
            isBlock
            [hasIcon]="false"
            [attr.zt-automation-id]="link.ztAutomationId"
            (linkClick)="link.linkClick($event)"
          >
            <span class="link">
              <zt-icon isLarge [iconName]="link.iconName" />
              {{ link.label }}
            </span>
          </zt-link>
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li + li {
      border-top: 1px solid var(--zt-line);
    }

    .link {
      display: flex;
      align-items: center;
      gap: var(--zt-space-3);
      min-height: 58px;
      padding: var(--zt-space-2) 0;
      font-weight: 500;
    }
  `,
})
export class EntryLinksComponent {
  readonly links = input.required<EntryLink[]>();
}
