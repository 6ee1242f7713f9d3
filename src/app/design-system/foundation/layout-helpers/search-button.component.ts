/*
 * Wraps a transparent `zt-button` and passes its press on as `showSearch`. Nothing can be typed
 * here; the parent has to listen and show the real search. The inner button belongs to another
 * component's view, so its height, padding and font are reached with `::ng-deep`, kept below this
 * component's own class.
 */
import { Component, output } from '@angular/core';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';

/** Looks like a search field and opens one. */
@Component({
  selector: 'zt-search-button',
  imports: [ButtonComponent, IconComponent],
  template: `
    <zt-button
      class="zt-search-button"
      [isTransparent]="true"
      [iconLeft]="true"
      (buttonClick)="showSearch.emit()"
    >
      <zt-icon iconName="search" additionalClasses="zt-search-button__icon" />
      Search
    </zt-button>
  `,
  styles: `
    :host {
      display: block;
    }

    .zt-search-button {
      border-radius: var(--zt-radius-control);
      background: var(--zt-foreground);
      color: var(--zt-text-secondary);
    }

    .zt-search-button ::ng-deep .zt-button__button {
      justify-content: flex-start;
      min-height: 48px;
      padding-inline: var(--zt-space-4);
      border-radius: var(--zt-radius-control);
      font: var(--zt-font-body);
    }

    :host-context([zt-page-theme='inverted']) .zt-search-button {
      background: rgb(255 255 255 / 16%);
      color: var(--zt-lit-text);
    }
  `,
})
export class SearchButtonComponent {
  /**
   * Carries no value: the press itself is the message.
   */
  readonly showSearch = output<void>();
}
