/** Both kinds of events tell where a finger or the mouse is. */
export type PointerEventOfAnyKind = TouchEvent | MouseEvent;

export interface Point {
  x: number;
  y: number;
}

const isTouch = (event: PointerEventOfAnyKind): event is TouchEvent => 'touches' in event;

export function pointFromEvent(event: PointerEventOfAnyKind): Point {
  const { clientX: x, clientY: y } = isTouch(event) ? event.touches[0] : event;
  return { x, y };
}

/** The same from press to release. When a finger leaves, it is no longer among the touches. */
export function pointerIdOf(event: PointerEventOfAnyKind): number {
  if (!isTouch(event)) {
    return event.button;
  }
  const hasLeft = event.type === 'touchend' || event.type === 'touchcancel';
  return (hasLeft ? event.changedTouches : event.touches)[0].identifier;
}

/** Nearest first, also those around a shadow root. */
export function scrollableAncestors(element: Element): HTMLElement[] {
  const found: HTMLElement[] = [];
  let node: Node | null = element;
  while (node) {
    if (node instanceof HTMLElement && isScrollable(node)) {
      found.push(node);
    }
    const place: Node = (node as Element).assignedSlot ?? node;
    const parent: Node | null = place.parentNode;
    node = parent instanceof ShadowRoot ? parent.host : parent;
  }
  return found;
}

const isScrollable = (element: HTMLElement) =>
  element.scrollHeight > element.clientHeight &&
  ['auto', 'scroll'].includes(getComputedStyle(element).overflowY);
