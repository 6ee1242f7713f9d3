import { Component, inject } from '@angular/core';
import { StartPageService } from './start-page.service';

/** Milliseconds for which the logo plays when the app is opened, from the first moment of the page on. */
const landingTime = 4000;

/** The first page. What it shows stands in index.html, so that it is there before the app is. */
@Component({ selector: 'page-landing', template: '' })
export class LandingPage {
  constructor() {
    const startPageService = inject(StartPageService);
    setTimeout(() => void startPageService.open(), landingTime - performance.now());
  }
}
