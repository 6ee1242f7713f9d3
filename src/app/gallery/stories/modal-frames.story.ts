/*
 * Renders the frames of dialogs directly in the page, without opening them as overlays. The first
 * story holds the content dialog and the base modal, the second the confirmation. No outputs are
 * bound, so the buttons trigger nothing in these classes.
 */
import { Component } from '@angular/core';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { BaseModalComponent } from '../../design-system/foundation/modal-frames/base-modal.component';
import { ConfirmationComponent } from '../../design-system/foundation/modal-frames/confirmation.component';
import { ContentDialogComponent } from '../../design-system/foundation/modal-frames/content-dialog.component';

/**
 * Attributes such as zt-content-dialog-header mark which part of the frame a projected element
 * belongs to. The negative side margin of .place widens the base modal by one gutter on both
 * sides.
 */
@Component({
  selector: 'story-modal-frames',
  imports: [BaseModalComponent, ButtonComponent, ContentDialogComponent],
  template: `
    <zt-content-dialog hasFooter>
      <h2 zt-content-dialog-header>Lock your card?</h2>
      <p>Nobody can pay with it until you unlock it again.</p>
      <zt-button zt-content-dialog-footer>Lock card</zt-button>
    </zt-content-dialog>
    <div class="place">
      <zt-base-modal hasCross hasFooter modalSize="small">
        <h2 zt-base-modal-header>What is a PayID?</h2>
        <p>A mobile number or an email address that stands for your account.</p>
        <zt-button zt-base-modal-footer isSecondary>OK</zt-button>
      </zt-base-modal>
    </div>
  `,
  styles: `
    .place {
      margin: var(--zt-space-6) calc(-1 * var(--zt-gutter));
    }
  `,
})
export class ModalFramesStory {}

/**
 * Heading and button texts are inputs here, and only the message is projected.
 */
@Component({
  selector: 'story-confirmation',
  imports: [ConfirmationComponent],
  template: `
    <mb-confirmation
      heading="Leave without saving?"
      firstButtonText="Leave"
      secondButtonText="Keep editing"
      showIcon
      [secondButtonIsSecondary]="false"
    >
      <p>Your changes will be lost.</p>
    </mb-confirmation>
  `,
})
export class ConfirmationStory {}
