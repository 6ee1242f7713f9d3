/*
 * Draws a list of steps whose numbers come from a CSS counter, not from the data. Each list item
 * raises the counter by one, so the order of the array alone decides the numbering.
 */
import { Component, input } from '@angular/core';

/**
 * Both parts may be missing, but the item still takes a number: of three steps with an empty
 * second one, the last is still shown as 3.
 */
export interface StepListItem {
  name?: string;
  /** Mark-up, shown sanitised. */
  description?: string;
}

/** Numbered steps, each with a heading, a text or both. */
@Component({
  selector: 'zt-step-list',
  template: `
    @if (stepList()?.length) {
      <ol class="step-list">
        @for (step of stepList(); track $index) {
          <li class="step-list__item">
            <div class="step-list__item__content">
              @if (step.name) {
                <p class="step-list__item__heading">{{ step.name }}</p>
              }
              @if (step.description) {
                <p class="step-list__item__description" [innerHTML]="step.description"></p>
              }
            </div>
          </li>
        }
      </ol>
    }
  `,
  styles: `
    .step-list {
      display: grid;
      gap: var(--zt-space-5);
      margin: 0;
      padding: 0;
      list-style: none;
      counter-reset: step;
    }

    .step-list__item {
      display: flex;
      gap: var(--zt-space-3);
      counter-increment: step;

      &::before {
        content: counter(step);
        display: grid;
        flex: none;
        place-items: center;
        width: 1.75rem;
        height: 1.75rem;
        border-radius: 50%;
        background: var(--zt-accent-soft);
        color: var(--zt-link);
        font: var(--zt-font-caption);
      }
    }

    .step-list__item__content {
      min-width: 0;
      padding-top: 2px;
    }

    .step-list__item__heading {
      font: var(--zt-font-h4);
    }

    .step-list__item__description {
      color: var(--zt-text-secondary);
    }
  `,
})
export class StepListComponent {
  /**
   * Null, undefined and an empty array draw nothing, not even the `ol`. Rows are tracked by index,
   * so steps with equal names do no harm.
   */
  readonly stepList = input<StepListItem[] | null>();
}
