/*
 * Shows the resend control in four situations. Only the first is live: a click on its send button
 * pushes true into a subject, and the end of its countdown pushes false, so the round can start
 * again. The rest get fixed inputs.
 */
import { Component } from '@angular/core';
import { BehaviorSubject, of } from 'rxjs';
import { ResendCodeComponent } from '../../design-system/display/resend-code/resend-code.component';

@Component({
  selector: 'story-resend-code',
  imports: [ResendCodeComponent],
  template: `
    <h2>As pages use it</h2>
    <zt-resend-code
      isSendButtonVisible
      [maxTimeout]="10"
      [sent$]="sent$"
      (sendButtonOnClick)="sent$.next(true)"
      (countdownOnFinish)="sent$.next(false)"
    />
    <h2>Sending</h2>
    <zt-resend-code isSendButtonVisible [sending$]="on$" />
    <h2>Waiting</h2>
    <zt-resend-code isSendButtonVisible [sent$]="on$" />
    <h2>Without a link</h2>
    <zt-resend-code description="Code is valid for 3 minutes." />
  `,
  styles: `
    h2 {
      margin-top: var(--zt-space-6);
    }
  `,
})
export class ResendCodeStory {
  protected readonly on$ = of(true);
  /**
   * A BehaviorSubject hands its latest value to a new subscriber, so the control has a state
   * before the first click.
   */
  protected readonly sent$ = new BehaviorSubject(false);
}
