/*
 * Shows a hint above the input that collects countries with their sources of wealth. The sources
 * on offer come from the store as a signal, and the input works directly on the caller's form
 * group, so this class holds no answer of its own.
 */
import { Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { selectSourceOfWealthOptions } from '../../../data/reference-data/answer-options';
import { InfoBoxComponent } from '../../display/info-box/info-box.component';
import { SourceOfWealthInputComponent } from '../source-of-wealth/source-of-wealth-input.component';

/** Adds `sourceOfWealth` to the form, a list of `SourceOfWealthEntry`. */
@Component({
  selector: 'mb-source-of-wealth-question',
  imports: [InfoBoxComponent, SourceOfWealthInputComponent],
  template: `
    <zt-info-box
      title="Cheat sheet"
      message="Your source of wealth is the origin of all money you've accumulated in life. This could include income, government grants, investments, or inheritance. Start by adding which country the wealth comes from."
    />
    <mb-source-of-wealth-input
      label="What is your source of wealth?"
      subLabel="E.g. Income from my salary in Australia"
      [sourceList]="sources()"
      [controlGroup]="controlGroup()"
    />
  `,
  styleUrl: './question.scss',
})
export class SourceOfWealthQuestionComponent {
  readonly controlGroup = input.required<FormGroup>();

  /**
   * `inject` needs an injection context, which a field initializer has. Moving this line into a
   * later method would throw.
   */
  protected readonly sources = inject(Store).selectSignal(selectSourceOfWealthOptions);
}
