/*
 * Looks up ids in a small tree and compares the parents found, nearest first.
 */
import { findItemInTree, TreeMenuItem, TreeMenuItemType } from './tree-menu-item';

const item = (id: string, type: TreeMenuItemType, children?: TreeMenuItem[]): TreeMenuItem => ({
  id,
  type,
  label: id,
  children,
});
/**
 * `twice` occurs at two depths, and the one under `lock` must win because its branch comes first.
 * `hidden` lies under a component, out of the search's reach.
 */
const tree = item('root', 'SubTree', [
  item('cards', 'SubTree', [item('lock', 'SubTree', [item('twice', 'Action')])]),
  item('help', 'Component', [item('hidden', 'Action')]),
  item('twice', 'Action'),
]);

it.each([
  ['root', []],
  ['help', ['root']],
  ['lock', ['cards', 'root']],
  ['twice', ['lock', 'cards', 'root']],
  ['hidden', undefined],
])('finds %s below %s', (id, parents) => {
  expect(findItemInTree(tree, id)?.parents.map((parent) => parent.id)).toEqual(parents);
});
