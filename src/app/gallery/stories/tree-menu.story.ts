/*
 * Places route toggles above a nested menu, both built from static data. The story listens to none
 * of their events.
 */
import { Component } from '@angular/core';
import { ToggleRoutesComponent } from '../../design-system/foundation/tree-menu/toggle-routes.component';
import { TreeMenuItem } from '../../design-system/foundation/tree-menu/tree-menu-item';
import { TreeMenuComponent } from '../../design-system/foundation/tree-menu/tree-menu.component';

@Component({
  selector: 'story-tree-menu',
  imports: [ToggleRoutesComponent, TreeMenuComponent],
  template: `
    <zt-toggle-routes [routes]="routes" />
    <zt-tree-menu id="menu" [tree]="tree" [disableSubMenuHash]="false" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-6);
    }
  `,
})
export class TreeMenuStory {
  /**
   * The paths are absolute, so they lead to the same gallery pages from wherever the story is
   * shown.
   */
  protected readonly routes = [
    { label: 'Menu', routerLink: '/gallery/tree-menu' },
    { label: 'Tabs', routerLink: '/gallery/tabs' },
  ];
  /**
   * Nodes nest through children: here each SubTree has a list of them, and each Action is a leaf.
   * Lock card sits two levels below the root, so reaching it means opening Cards first.
   */
  protected readonly tree: TreeMenuItem = {
    id: 'root',
    type: 'SubTree',
    label: 'Menu',
    children: [
      {
        id: 'cards',
        type: 'SubTree',
        label: 'Cards',
        icon: 'chevron-right',
        backLabel: 'Cards',
        children: [{ id: 'lock', type: 'Action', label: 'Lock card' }],
      },
      { id: 'logout', type: 'Action', label: 'Log out', subText: 'See you soon' },
    ],
  };
}
