/*
 * Fills the shared question intro with a fixed image, heading and text about the new accounts, and
 * takes no inputs, so a page can place it as it is.
 */
import { Component } from '@angular/core';
import { QuestionIntroComponent } from './question-intro.component';

@Component({
  selector: 'mb-spend-save-intro',
  imports: [QuestionIntroComponent],
  template: `
    <mb-question-intro
      image="accountsSpend"
      heading="Introducing your new Spend, Bills and Save accounts"
    >
      <p>
        When you sign up with us you get a
        <b>Spend, Bills and a Save account.</b>
      </p>
      <p>We need to ask about your source of funds and expected activity for these accounts.</p>
    </mb-question-intro>
  `,
})
export class SpendSaveIntroComponent {}
