import { Component } from '@angular/core';
import { QuestionIntroComponent } from './question-intro.component';

@Component({
  selector: 'mb-legal-bit-intro',
  imports: [QuestionIntroComponent],
  template: `
    <mb-question-intro image="shieldCheck" heading="A quick intro for the legal bit">
      <p>We need to ask the next few questions for compliance reasons.</p>
      <p>This info helps us get to know you and how you expect to use your accounts.</p>
    </mb-question-intro>
  `,
})
export class LegalBitIntroComponent {}
