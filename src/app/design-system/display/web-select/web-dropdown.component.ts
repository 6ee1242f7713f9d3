/*
 * Shows the projected content in a CDK overlay tied to `reference`. The signal `showing` is its
 * whole state: `show` and `hide` write it and the template opens the overlay from it. A click on
 * the backdrop or a detached overlay sets it back to false. Closing by Escape is switched off in
 * the overlay, so the owner has to handle that key.
 */
import { CdkConnectedOverlay, ConnectedPosition } from '@angular/cdk/overlay';
import { Component, input, signal, viewChild } from '@angular/core';

/**
 * The order is the preference: the overlay takes the first position that fits.
 */
const positions: ConnectedPosition[] = [
  { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top' },
  { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'bottom' },
];

/** A panel that opens below an element, or above it where there is no room, and is as wide. */
@Component({
  selector: 'web-dropdown',
  imports: [CdkConnectedOverlay],
  host: { '(window:resize)': 'followWidth()' },
  template: `
    <ng-template
      cdkConnectedOverlay
      cdkConnectedOverlayHasBackdrop
      cdkConnectedOverlayMatchWidth
      cdkConnectedOverlayBackdropClass="cdk-overlay-transparent-backdrop"
      [cdkConnectedOverlayDisableClose]="true"
      [cdkConnectedOverlayOrigin]="reference()"
      [cdkConnectedOverlayPositions]="positions"
      [cdkConnectedOverlayOpen]="showing()"
      (backdropClick)="hide()"
      (detach)="hide()"
    >
      <ng-content />
    </ng-template>
  `,
})
export class WebDropdownComponent {
  readonly reference = input.required<HTMLElement>();

  readonly showing = signal(false);

  protected readonly positions = positions;
  private readonly overlay = viewChild.required(CdkConnectedOverlay);

  show(): void {
    this.showing.set(true);
  }

  hide(): void {
    this.showing.set(false);
  }

  protected followWidth(): void {
    // An overlay that was never opened has no `overlayRef` to resize.
    if (this.showing()) {
      this.overlay().overlayRef.updateSize({ width: this.reference().offsetWidth });
    }
  }
}
