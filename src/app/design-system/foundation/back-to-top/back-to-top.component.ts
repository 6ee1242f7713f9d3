import { Component, effect, inject, input, model } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { IonContent } from '@ionic/angular';
import { RoutingService } from '../../../core/routing/routing.service';
import { IconComponent } from '../icon/icon.component';
import { VisibilityService } from './visibility.service';

/** Slides in at the edge while a long list is scrolled down, and brings it back to its start. */
@Component({
  selector: 'zt-back-to-top',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      class="zt-back-to-top-button"
      [class.zt-back-to-top-button--active]="isActive()"
      (click)="backToTop()"
    >
      <zt-icon iconName="chevron-right" />
      <span>
        <span class="sr-only">Back to</span>
        Top
      </span>
    </button>
  `,
  styles: `
    .zt-back-to-top-button {
      position: fixed;
      z-index: 950;
      right: 0;
      bottom: 100px;
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      width: 90px;
      height: 39px;
      border: 0;
      border-radius: 19.5px 0 0 19.5px;
      background: var(--zt-button-primary-background);
      color: var(--zt-button-primary-text);
      font: 600 0.9375rem var(--zt-font-family);
      transform: translateX(100vw);
      visibility: hidden;
    }
    .zt-back-to-top-button--active {
      transform: none;
      visibility: visible;
      transition: transform 0.25s ease-out;
    }
    zt-icon {
      transform: rotate(-90deg);
    }
    @media (prefers-reduced-motion: reduce) {
      .zt-back-to-top-button--active {
        transition: none;
      }
    }
  `,
})
export class BackToTopComponent {
  private readonly visibility = inject(VisibilityService);

  /** Another page begins without it, and with the chat button in its place. Back on this one, scrolling brings it again. */
  readonly isActive = model(false);
  /** The content that a page frame hands over, or any element that scrolls. */
  readonly scrollableContainer = input<IonContent | Element | null>();

  constructor() {
    effect(() => this.visibility.setBackToTopVisible(this.isActive()));
    inject(RoutingService)
      .routeChanged()
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.isActive.set(false);
        this.visibility.setBackToTopVisible(false);
      });
  }

  protected backToTop(): void {
    const container = this.scrollableContainer();
    if (!container) {
      return;
    }
    if ('ionScrollEnd' in container) {
      void container.scrollToTop(300);
    } else {
      container.scrollTo({ top: 0, behavior: 'smooth' });
    }
  }
}
