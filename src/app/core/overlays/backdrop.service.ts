import { DOCUMENT, inject, Service } from '@angular/core';

/** Keeps the screen dimmed while one overlay follows another, so that it does not flash between them. */
@Service()
export class BackdropService {
  private readonly document = inject(DOCUMENT);

  async show(): Promise<void> {
    if (!this.document.getElementById('zt-backdrop')) {
      const backdrop = this.document.createElement('div');
      backdrop.id = 'zt-backdrop';
      backdrop.className = 'zt-backdrop';
      this.document.querySelector('ion-app')?.append(backdrop);
    }
  }

  hide(): void {
    this.document.getElementById('zt-backdrop')?.remove();
  }
}
