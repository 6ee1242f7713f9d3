import { PlatformLocation } from '@angular/common';
import { inject, Service } from '@angular/core';

/** Puts the paths of assets under the address that the document names as its base. */
@Service()
export class BaseHrefService {
  readonly baseHref = inject(PlatformLocation).getBaseHrefFromDOM() ?? '';

  /** For asset paths, which begin with a slash; a full web address does not belong here. */
  buildPath(path: string): string {
    return this.stripDoubleSlashes(this.baseHref + path);
  }

  /** Runs of slashes become one, except after the colon of a scheme. */
  stripDoubleSlashes(text: string): string {
    return text.replace(/(^|[^:/])\/{2,}/g, '$1/');
  }
}
