import { Component, inject } from '@angular/core';
import { StartPageService } from './start-page.service';
import { removeStartScreen } from './start-screen';

/** Milliseconds for which the logo plays when the app is opened, from the first moment of the page on. */
const landingTime = 4000;

/** The first page. What it shows stands in index.html, so that it is there before the app is. */
@Component({ selector: 'page-landing', template: '' })
export class LandingPage {
  private readonly startPageService = inject(StartPageService);

  constructor() {
    setTimeout(() => this.goOn(), landingTime - performance.now());
  }

  private async goOn(): Promise<void> {
    try {
      await this.startPageService.open();
    } finally {
      removeStartScreen();
    }
  }
}
