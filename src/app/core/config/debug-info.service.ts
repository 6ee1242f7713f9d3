import { inject, Service } from '@angular/core';
import { PageKey } from '../routing/page-key';
import { RoutingService } from '../routing/routing.service';
import { AppMetadataService } from './app-metadata.service';
import { environmentHelpers } from './environment-helpers';

/** Testers open the debug page by three taps on the logo of a start page. */
@Service()
export class DebugInfoService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly routingService = inject(RoutingService);
  private taps = 0;

  /** Call it with each tap. For customers nothing happens. */
  openDebugInfo(): void {
    if (environmentHelpers.isProductionEnvironment(this.appMetadataService.metadata.environment)) {
      return;
    }
    this.taps += 1;
    if (this.taps === 3) {
      this.taps = 0;
      void this.routingService.navigateForward(PageKey.DebugInfoPage);
    }
  }
}
