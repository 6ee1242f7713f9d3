/*
 * Shows the action page in three forms: with extra content and a second button, with a form, and
 * in the v2 theme. The two form stories click the action button themselves once rendered, so that
 * the reaction to wrong answers is visible without a user.
 */
import { afterNextRender, Component, ElementRef, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { InputComponent } from '../../design-system/inputs/input/input.component';

@Component({
  selector: 'story-action-page',
  imports: [ActionPageComponent, ButtonComponent],
  template: `
    <zt-action-page
      heading="You're all set"
      actionText="OK, let's go!"
      stickyAction
      zt-moon-header="color-neutral-0"
    >
      <div zt-moon-header__content>The band of colour behind the header</div>
      <p>Everything else stands between the heading and the buttons.</p>
      <zt-button zt-post-action isTertiary>Not now</zt-button>
    </zt-action-page>
  `,
})
export class ActionPageStory {}

/** Presses the button, to show what happens with wrong answers. */
function pressAction(): void {
  // inject works only in an injection context, so this function has to be called while the
  // component is being constructed, as both form stories do.
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  // The button doesn't exist until the template has been rendered, and the timeout moves the click
  // out of that render pass into a task of its own. If no button matches, nothing happens.
  afterNextRender(() =>
    setTimeout(() =>
      element.querySelector<HTMLElement>('[zt-automation-id="action"] button')?.click(),
    ),
  );
}

@Component({
  selector: 'story-action-page-form',
  imports: [ActionPageComponent, InputComponent],
  template: `
    <zt-action-page heading="Create your login" [controlGroup]="group">
      <zt-input id="mobile" label="Mobile number" [controlGroup]="group" />
      <zt-input id="email" label="Email address" [controlGroup]="group" />
      <zt-input id="name" label="First name" [controlGroup]="group" />
    </zt-action-page>
  `,
})
export class ActionPageFormStory {
  /**
   * Starts empty and is shared: the page and the three inputs get the same instance, so the page
   * can judge them together.
   */
  protected readonly group = new FormGroup({});

  constructor() {
    pressAction();
  }
}

/**
 * The default value has 2 characters and the minimum length is 6, so the click meets a field that
 * is filled in but too short.
 */
@Component({
  selector: 'story-action-page-v2',
  imports: [ActionPageComponent, InputComponent],
  template: `
    <zt-action-page heading="How much?" theme="v2" [controlGroup]="group">
      <zt-input
        id="amount"
        label="Amount"
        theme="v2"
        defaultValue="12"
        [minLength]="6"
        [controlGroup]="group"
      />
    </zt-action-page>
  `,
})
export class ActionPageV2Story {
  protected readonly group = new FormGroup({});

  constructor() {
    pressAction();
  }
}
