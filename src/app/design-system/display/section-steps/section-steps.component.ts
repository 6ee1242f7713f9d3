/*
 * Draws the sections as an ordered list in which one zero-based position decides how a row looks.
 * With `current` at 2 in a list of four, rows 0 and 1 get the check icon and a hidden ", done",
 * row 2 gets `aria-current`, and row 3 keeps its own icon.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from '../../foundation/icon/icon.component';

export interface SectionStep {
  /**
   * Also the key by which the list tracks its rows, so it has to differ from step to step.
   */
  text: string;
  subText: string;
  /**
   * Shown until the step is done; the check icon then takes its place.
   */
  icon: string;
}

/** The sections of a long form: which are done, and which comes next. */
@Component({
  selector: 'zt-section-steps',
  imports: [IconComponent],
  template: `
    <ol>
      @for (step of steps(); track step.text) {
        @let done = $index < current();
        <li [class.is-done]="done" [attr.aria-current]="$index === current() ? 'step' : null">
          <zt-icon class="disc" [iconName]="done ? 'check-filled' : step.icon" />
          <div>
            <strong>{{ step.text }}</strong>
            @if (done) {
              <span class="sr-only">, done</span>
            }
            <p>{{ step.subText }}</p>
          </div>
        </li>
      }
    </ol>
  `,
  styleUrl: './section-steps.component.scss',
})
export class SectionStepsComponent {
  readonly steps = input.required<readonly SectionStep[]>();
  /** Position of the section that comes next. */
  readonly current = input(0);
}
