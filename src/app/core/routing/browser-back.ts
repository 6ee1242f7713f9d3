import {
  DOCUMENT,
  Location,
  type LocationChangeListener,
  PathLocationStrategy,
} from '@angular/common';
import { inject, Injectable, Injector } from '@angular/core';
import { Router } from '@angular/router';
import { BackButtonPriority } from '../overlays/back-button-priority';

type Handler = (next: () => void) => void;

/**
 * The browser's back button does what a phone's would: it waits while something is on its way, and closes what lies
 * over the page. Only where nobody wants the press does the router hear of it.
 */
@Injectable()
export class BrowserBackStrategy extends PathLocationStrategy {
  private readonly injector = inject(Injector);
  private readonly document = inject(DOCUMENT);

  override onPopState(listener: LocationChangeListener): void {
    super.onPopState((event) => {
      const handler = this.findHandler();
      if (handler) {
        this.injector.get(Location).go(this.injector.get(Router).url);
        handler(() => undefined);
      } else {
        listener(event);
      }
    });
  }

  private findHandler(): Handler | undefined {
    const handlers: { priority: number; handler: Handler }[] = [];
    const register = (priority: number, handler: Handler) => handlers.push({ priority, handler });
    this.document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
    return handlers
      .filter(({ priority }) => priority > BackButtonPriority.Default)
      .sort((a, b) => b.priority - a.priority)[0]?.handler;
  }
}
