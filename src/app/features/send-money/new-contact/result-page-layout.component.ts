/*
 * Lays out the result of a check as an icon, a heading, paragraphs and then projected content.
 * Whatever is marked `zt-result-page-body` comes before the rest, in whichever order the parent
 * writes it. The icon rules use `::ng-deep` because the classes are handed to the icon component,
 * whose inside this component's scoped styles don't reach.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** What came of a check: a sign, a heading, a few sentences, and what follows from it. */
@Component({
  selector: 'zt-result-page-layout',
  imports: [IconComponent],
  host: { '[class.centred]': "textAlign() === 'center'" },
  template: `
    <zt-icon
      [iconName]="iconName()"
      [additionalClasses]="iconType() ? 'result-icon result-icon--' + iconType() : 'result-icon'"
    />
    <h1>{{ title() }}</h1>
    @for (description of descriptions(); track description) {
      <p>{{ description }}</p>
    }
    <ng-content select="[zt-result-page-body]" />
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.centred) {
      text-align: center;
    }

    h1 {
      margin-block: var(--zt-space-4);
      overflow-wrap: anywhere;
    }

    p {
      margin-bottom: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }

    :host ::ng-deep .result-icon {
      font-size: 3rem;
    }

    :host ::ng-deep .result-icon--success {
      color: var(--zt-success);
    }

    :host ::ng-deep .result-icon--warning {
      color: var(--zt-warning);
    }

    :host ::ng-deep .result-icon--error {
      color: var(--zt-error);
    }
  `,
})
export class ResultPageLayoutComponent {
  readonly title = input.required<string>();
  /**
   * The template tracks each sentence by its own text, so the sentences of one result should
   * differ from each other.
   */
  readonly descriptions = input.required<readonly string[]>();
  readonly iconName = input.required<string>();
  /**
   * Only affects the icon's class: 'warning' adds `result-icon--warning`. Without a type just the
   * size class is left.
   */
  readonly iconType = input<'success' | 'warning' | 'error'>();
  /**
   * Only 'center' sets a class on the host. 'left' adds nothing, so the text keeps the alignment
   * it inherits.
   */
  readonly textAlign = input<'left' | 'center'>('left');
}
