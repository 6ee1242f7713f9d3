import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { StartPageService } from './start-page.service';
import { removeStartScreen } from './start-screen';

/** How long the logo plays when the app is opened. A reload goes straight on. */
const landingTime = 4000;

/** The first page. What it shows stands in index.html, so that it is there before the app is. */
@Component({ selector: 'page-landing', template: '' })
export class LandingPage {
  private readonly startPageService = inject(StartPageService);

  constructor() {
    const openedAt = inject(Router).currentNavigation()?.initialUrl.toString();
    setTimeout(() => this.goOn(), openedAt === '/' ? landingTime : 0);
  }

  private async goOn(): Promise<void> {
    try {
      await this.startPageService.open();
    } finally {
      removeStartScreen();
    }
  }
}
