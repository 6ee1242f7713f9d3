/*
 * Shows one place of a tree at a time: a list of children, or a component created at run time,
 * with a way back above it. `place` is the shared state. Taps, the way back, the address and a
 * restart all move it through `open`, which also starts the slide. The template and the last
 * effect then draw from it. When moves are written to the address, the address comes back through
 * `follow`, which must recognise the place it already shows.
 */
import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  linkedSignal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { GoogleTagManagerService } from '../../../device/telemetry/google-tag-manager.service';
import { ListButtonComponent } from '../../display/list-button/list-button.component';
import { ComponentFactoryService, ViewContainerRefDirective } from './component-factory.service';
import { findItemInTree, TreeMenuItem, TreeMenuItemType, TreeMenuPlace } from './tree-menu-item';

/** A menu whose branches open in its own place. The address `#menu:item` opens it at an item. */
@Component({
  selector: 'zt-tree-menu',
  imports: [AsyncPipe, ListButtonComponent, ViewContainerRefDirective],
  template: `
    @if (place(); as place) {
      @if (place.current.type !== 'Action' && place.current.backLabel; as backLabel) {
        <zt-list-button
          class="zt-menu-tree__header"
          iconLeft
          [iconName]="backIcon()"
          [isLarge]="hasLargeHeader()"
          [disabled]="(place.current.disabled$ | async) ?? false"
          (buttonClick)="back()"
        >
          {{ backLabel }}
        </zt-list-button>
      }
      @if (place.current.type === 'SubTree') {
        <ul class="zt-menu-tree__content">
          @for (child of place.current.children; track child.id) {
            <li class="zt-menu-tree__item {{ id() }}--{{ child.id }}">
              <zt-list-button
                [iconName]="child.icon"
                [secondaryIconName]="child.secondaryIcon"
                [selected]="!!child.selected"
                [notificationBadge]="child.notificationBadge"
                [secondaryCopy]="child.rightLabel"
                [subText]="child.subText"
                [disabled]="(child.disabled$ | async) ?? false"
                (buttonClick)="tap(child)"
              >
                {{ child.label }}
              </zt-list-button>
            </li>
          }
        </ul>
      }
    }
    <ng-container zt-view-container-ref />
  `,
  styles: `
    :host {
      display: block;
      overflow: clip;
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }
  `,
})
export class TreeMenuComponent {
  private readonly componentFactoryService = inject(ComponentFactoryService);
  private readonly gtmService = inject(GoogleTagManagerService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;

  readonly id = input.required<string>();
  readonly tree = input<TreeMenuItem>();
  readonly backIcon = input('chevron-left');
  readonly hasLargeHeader = input(true);
  /** False: every move writes the address. */
  readonly disableSubMenuHash = input(true);
  /** The menu pays no heed to the address. */
  readonly noRootTransition = input(false);
  /** Each time it turns true the menu returns to its root. */
  readonly restartMenu = input<boolean>();

  private readonly host = viewChild.required(ViewContainerRefDirective);
  /**
   * Stays undefined until the route gives a value, and is null when the address has no fragment;
   * the effect below treats both as empty.
   */
  private readonly fragment = toSignal(this.route.fragment);
  private readonly root = computed<TreeMenuPlace | null>(() => {
    const current = this.tree();
    return current ? { current, parents: [] } : null;
  });

  /**
   * Writable, but a new tree sets it back to that tree's root, so no place of the old tree
   * lingers.
   */
  protected readonly place = linkedSignal(this.root);
  private slide?: Animation;

  constructor() {
    effect(() => {
      const fragment = this.fragment() ?? '';
      const root = this.root();
      if (!this.noRootTransition() && root?.current.type === TreeMenuItemType.SubTree) {
        // Untracked, because `follow` reads `place`. Otherwise each tap would run this effect
        // again, and an address without a matching fragment would send the customer straight back
        // to the root.
        untracked(() => this.follow(fragment));
      }
    });
    effect(() => {
      if (this.restartMenu()) {
        untracked(() => this.open(this.root()));
      }
    });
    effect(() => {
      const item = this.place()?.current;
      const host = this.host().viewContainerRef;
      untracked(() => {
        // Needed for a move from a component to a list, where `loadComponent` is not called and
        // the old component would stay.
        host.clear();
        if (item?.type === TreeMenuItemType.Component) {
          this.componentFactoryService.loadComponent(host, item.childComponent, item.data);
        }
      });
    });
  }

  protected tap(item: TreeMenuItem): void {
    // Ignores taps for the half second of a slide, so that a double tap does not also hit an item
    // of the list just arriving.
    if (this.slide?.playState === 'running') {
      return;
    }
    this.gtmService.trackEvent({ element_info: item.label, event: 'navigation' });
    if (item.type === TreeMenuItemType.Action) {
      // An action leaves the place and the address as they are.
      item.handler?.(item.data);
    } else {
      // The present item becomes the nearest parent: a tap on `lock` in `cards` under `root` gives
      // the parents `cards`, `root`.
      const { current, parents } = this.place()!;
      this.open({ current: item, parents: [current, ...parents] });
      this.writeFragment();
    }
  }

  protected back(): void {
    // Undoes one step of `tap`: the nearest parent becomes current and the rest stay its parents.
    // At the root the list is empty, `current` is undefined and nothing happens.
    const [current, ...parents] = this.place()!.parents;
    if (current && this.slide?.playState !== 'running') {
      this.open({ current, parents });
      this.writeFragment();
    }
  }

  private follow(fragment: string): void {
    // For the menu `settings`, the fragment `settings:lock` names the item `lock`, while
    // `settings` alone, or another menu's fragment, leads to the root. An id must not hold a
    // colon, as anything after a second one is dropped.
    const [menu, itemId] = fragment.split(':');
    if (menu !== this.id() || itemId === undefined) {
      this.open(this.root());
    } else if (itemId !== this.place()?.current.id) {
      // Reached only if the item is not yet on show, so the menu's own writing of the address does
      // not move it again. An unknown id finds null, and `open` then stays where it is.
      this.open(findItemInTree(this.tree(), itemId));
    }
  }

  private open(place: TreeMenuPlace | null): void {
    const from = this.place();
    if (!place || place.current === from?.current) {
      return;
    }
    // Compared before `place` is set. Going deeper, from no parents to one, slides in from the
    // right; a move to the same depth or higher comes from the left.
    const entering = place.parents.length > (from?.parents.length ?? 0);
    this.place.set(place);
    if (!matchMedia('(prefers-reduced-motion: reduce)').matches) {
      // Where the element has no `animate`, the place changes without a slide and `slide` stays
      // undefined, which does not block taps.
      this.slide = this.element.animate?.(
        [
          { opacity: 0, translate: entering ? '50%' : '-50%' },
          { opacity: 1, translate: 0 },
        ],
        { duration: 500, easing: 'ease' },
      );
    }
  }

  private writeFragment(): void {
    if (!this.disableSubMenuHash()) {
      const fragment = `${this.id()}:${this.place()!.current.id}`;
      // Empty commands keep the present route and change only the fragment; without `preserve` the
      // query parameters would be lost.
      void this.router.navigate([], {
        relativeTo: this.route,
        fragment,
        queryParamsHandling: 'preserve',
      });
    }
  }
}
