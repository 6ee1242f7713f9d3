/*
 * Lays out the content shared by the upgrade modals: an icon, a heading, a reason, optional
 * numbered steps and one button that closes the modal. It holds no state and takes all its wording
 * from the component that wraps it.
 */
import { Component, inject, input } from '@angular/core';
import { ModalService } from '../../core/overlays/modal.service';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';

/** The inside of the modals that tell why and how to update a phone. */
@Component({
  selector: 'mb-about-upgrade',
  imports: [ButtonComponent, IconComponent],
  template: `
    <zt-icon iconName="device-mobile" hasRoundedBox />
    <h1>{{ heading() }}</h1>
    <p>{{ reason() }}</p>
    @if (steps().length) {
      <ol>
        @for (step of steps(); track step) {
          <li>{{ step }}</li>
        }
      </ol>
    }
    <zt-button (buttonClick)="close()">Got it</zt-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--zt-space-4);
      box-sizing: border-box;
      width: 100%;
      max-width: var(--zt-content-max-width);
      min-height: 100%;
      margin: 0 auto;
      padding: calc(var(--zt-space-8) + var(--ion-safe-area-top)) var(--zt-gutter-large)
        calc(var(--zt-space-6) + var(--ion-safe-area-bottom));
      background: var(--zt-foreground-raised);
    }

    ol {
      display: grid;
      gap: var(--zt-space-2);
      margin: 0;
      padding-left: var(--zt-space-5);
    }

    zt-button {
      margin-top: auto;
      padding-top: var(--zt-space-6);
    }
  `,
})
export class AboutUpgradeComponent {
  private readonly modalService = inject(ModalService);

  readonly heading = input.required<string>();
  readonly reason = input.required<string>();
  /**
   * Left out when there is nothing the customer can do on this phone; the empty default then hides
   * the whole list. The template tracks each step by its text, so the texts within one list should
   * differ.
   */
  readonly steps = input<string[]>([]);

  /**
   * Closes the modal through the service, since this component sits inside the modal's content and
   * has no reference to the modal itself.
   */
  protected close(): void {
    void this.modalService.dismiss();
  }
}
