/*
 * Shows a title as the page's h1 and, where there is one, a subheading below it.
 */
import { Component, input } from '@angular/core';

/** Heading and subheading at the top of a content area. */
@Component({
  selector: 'zt-page-header',
  template: `
    <header class="zt-page-header">
      <h1 class="zt-page-header__title" zt-automation-id="zt-page-header__title">{{ title() }}</h1>
      @if (subTitle()) {
        <p class="zt-page-header__subtitle" zt-automation-id="zt-page-header__subtitle">
          {{ subTitle() }}
        </p>
      }
    </header>
  `,
  styles: `
    .zt-page-header {
      margin-bottom: var(--zt-space-6);
    }
    .zt-page-header__subtitle {
      margin-top: 8px;
      color: var(--zt-text-secondary);
    }
  `,
})
export class PageHeaderComponent {
  /**
   * A template that leaves out the title does not compile.
   */
  readonly title = input.required<string>();
  /**
   * Undefined or an empty string leaves out the whole paragraph, its top margin included.
   */
  readonly subTitle = input<string>();
}
