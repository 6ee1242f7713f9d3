import type { Type } from '@angular/core';
import type { Observable } from 'rxjs';

/** A tap runs the item's handler, shows its component, or opens its children. */
export const TreeMenuItemType = {
  Action: 'Action',
  Component: 'Component',
  SubTree: 'SubTree',
} as const;
export type TreeMenuItemType = (typeof TreeMenuItemType)[keyof typeof TreeMenuItemType];

export interface TreeMenuItem {
  /** Unique within the tree. */
  id: string;
  type: TreeMenuItemType;
  label: string;
  /** The way back while the item is open. */
  backLabel?: string;
  children?: TreeMenuItem[];
  /** Takes the inputs `data` and `host`. */
  childComponent?: Type<unknown>;
  data?: unknown;
  handler?: (data: unknown) => void;
  icon?: string;
  secondaryIcon?: string;
  selected?: boolean;
  notificationBadge?: number;
  rightLabel?: string;
  subText?: string;
  disabled$?: Observable<boolean>;
}

export interface TreeMenuPlace {
  current: TreeMenuItem;
  /** The nearest first, the root last. */
  parents: TreeMenuItem[];
}

/** The first item with the id, a branch at a time. What lies under an action or a component stays hidden. */
export function findItemInTree(
  item: TreeMenuItem | undefined,
  id: string,
  parents: TreeMenuItem[] = [],
): TreeMenuPlace | null {
  if (!item) {
    return null;
  }
  if (item.id === id) {
    return { current: item, parents };
  }
  for (const child of item.children ?? []) {
    const found =
      child.id === id || child.type === TreeMenuItemType.SubTree
        ? findItemInTree(child, id, [item, ...parents])
        : null;
    if (found) {
      return found;
    }
  }
  return null;
}
