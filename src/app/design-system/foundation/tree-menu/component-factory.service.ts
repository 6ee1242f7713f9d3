import { ComponentRef, Directive, inject, Service, Type, ViewContainerRef } from '@angular/core';

/** Marks the place in a template where a component is to be created at run time. */
@Directive({ selector: '[zt-view-container-ref]' })
export class ViewContainerRefDirective {
  readonly viewContainerRef = inject(ViewContainerRef);
}

@Service()
export class ComponentFactoryService {
  /** Replaces what the host holds. The component takes the inputs `data` and `host`. */
  loadComponent(
    host: ViewContainerRef | undefined,
    component: Type<unknown> | undefined,
    data: unknown = null,
  ): ComponentRef<unknown> | null {
    if (!host || !component) {
      return null;
    }
    host.clear();
    const created = host.createComponent(component);
    created.setInput('data', data);
    created.setInput('host', host);
    return created;
  }
}
