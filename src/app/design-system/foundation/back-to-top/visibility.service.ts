import { Service, signal } from '@angular/core';

/** Tells the floating chat button that its corner is taken. */
@Service()
export class VisibilityService {
  private readonly backToTopVisible = signal(false);

  readonly isBackToTopVisible = this.backToTopVisible.asReadonly();

  setBackToTopVisible(visible: boolean): void {
    this.backToTopVisible.set(visible);
  }
}
