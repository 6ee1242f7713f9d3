import {
  booleanAttribute,
  Component,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
} from '@angular/core';
import type { IonContent } from '@ionic/angular';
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
    :host {
      position: fixed;
      z-index: 950;
      right: 0;
      bottom: 100px;
    }
    .zt-back-to-top-button {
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

  readonly isActive = input(false, { transform: booleanAttribute });
  /** The content that a page frame hands over, or any element that scrolls. */
  readonly scrollableContainer = input<IonContent | Element | null>();

  constructor() {
    effect(() => this.visibility.setBackToTopVisible(this.isActive()));

    // Effects rest while another page lies over this one.
    const observer = new IntersectionObserver((entries) =>
      this.visibility.setBackToTopVisible(this.isActive() && entries.at(-1)!.isIntersecting),
    );
    observer.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
    inject(DestroyRef).onDestroy(() => {
      observer.disconnect();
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
