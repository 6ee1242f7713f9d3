/*
 * Turns each home module's condition into a signal once, inside an injection context so that
 * conditions can inject, and lists the modules whose signal is true; a module without a condition
 * counts as available.
 */
import { computed, inject, Injector, runInInjectionContext, Service, signal } from '@angular/core';
import { homeModules } from './home-modules';

/** The home page's modules that this customer has, shown or hidden. */
@Service()
export class AvailableModulesService {
  private readonly injector = inject(Injector);
  private readonly conditions = homeModules.map((module) => ({
    module,
    isAvailable: runInInjectionContext(this.injector, () => module.isAvailable?.() ?? signal(true)),
  }));

  readonly modules = computed(() =>
    this.conditions.filter(({ isAvailable }) => isAvailable()).map(({ module }) => module),
  );
}
