import { Directive, inject, input, OnInit, TemplateRef, ViewContainerRef } from '@angular/core';
import type { FeatureFlagKey } from './feature-flag-key';
import { FeatureFlagService } from './feature-flag.service';

/**
 * Shows a part of a page by its flag, read once: a flag that changes later moves nothing on an open page.
 *
 *     <h2 *featureFlag="'openBanking'; defaultValue: true; else: closed">Shared data</h2>
 */
@Directive({ selector: '[featureFlag]' })
export class FeatureFlagDirective implements OnInit {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly template = inject(TemplateRef);
  private readonly container = inject(ViewContainerRef);

  readonly featureFlag = input.required<FeatureFlagKey>();
  /** For a flag that the bank does not name. */
  readonly featureFlagDefaultValue = input(false);
  readonly featureFlagElse = input<TemplateRef<unknown>>();

  ngOnInit(): void {
    const enabled = this.featureFlagService.isFeatureEnabled(
      this.featureFlag(),
      this.featureFlagDefaultValue(),
    );
    const template = enabled ? this.template : this.featureFlagElse();
    if (template) {
      this.container.createEmbeddedView(template);
    }
  }
}
