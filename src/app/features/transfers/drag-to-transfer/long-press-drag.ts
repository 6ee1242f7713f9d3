import {
  type Point,
  type PointerEventOfAnyKind,
  pointerIdOf,
  pointFromEvent,
  scrollableAncestors,
} from './pointer';

export interface Drag {
  /** What was pressed. */
  target: Element;
  /** Where the finger is now, in the window. */
  position: Point;
  scrollContainer: HTMLElement | null;
}

interface LongPressDragOptions {
  /** Presses anywhere in it count. */
  container: HTMLElement;
  /** Milliseconds. */
  longPressDuration?: number;
  /** Whether a press there may become a drag. */
  accepts: (target: Element) => boolean;
  /** False refuses the drag. */
  onDragStart: (drag: Drag) => boolean;
  onDragMove: (drag: Drag) => void;
  /** Let go. */
  onDragEnd: (drag: Drag) => void;
  /** After each drag that was begun, however it ended. */
  onEnd: () => void;
}

/**
 * Makes a drag of a long press, and leaves short ones and scrolling alone. Gives the function that takes it
 * away again, with a drag that runs.
 */
export function createLongPressDrag({
  container,
  longPressDuration = 600,
  ...callbacks
}: LongPressDragOptions): () => void {
  const attached = new AbortController();
  let endPress: (() => void) | null = null;

  const press = (event: PointerEventOfAnyKind) => {
    const target = event.target as Element;
    const isPrimary = !('button' in event) || event.button === 0;
    if (endPress || !isPrimary || !callbacks.accepts(target)) {
      return;
    }
    const pointerId = pointerIdOf(event);
    const scrollables = scrollableAncestors(target);
    const drag: Drag = {
      target,
      position: pointFromEvent(event),
      scrollContainer: scrollables[0] ?? null,
    };
    const pressed = new AbortController();
    const { signal } = pressed;
    let state: 'pressed' | 'dragging' | 'over' = 'pressed';

    const end = () => {
      clearTimeout(timer);
      pressed.abort();
      endPress = null;
      if (state === 'dragging') {
        state = 'over';
        selectText(true);
        callbacks.onEnd();
      }
    };
    endPress = end;
    const timer = setTimeout(() => {
      state = callbacks.onDragStart(drag) ? 'dragging' : 'over';
      selectText(state === 'over');
    }, longPressDuration);

    const move = (moved: PointerEventOfAnyKind) => {
      if (state !== 'dragging' || ('touches' in moved && pointerIdOf(moved) !== pointerId)) {
        return;
      }
      if (!moved.cancelable) {
        end();
        return;
      }
      moved.preventDefault();
      moved.stopPropagation();
      drag.position = pointFromEvent(moved);
      callbacks.onDragMove(drag);
    };
    const release = (released: PointerEventOfAnyKind) => {
      if (pointerIdOf(released) !== pointerId) {
        return;
      }
      if (state !== 'pressed') {
        released.preventDefault();
        released.stopImmediatePropagation();
        swallowClick();
      }
      // A call that comes in takes the finger away without letting go.
      if (state === 'dragging' && released.type !== 'touchcancel') {
        callbacks.onDragEnd(drag);
      }
      end();
    };

    // Before what lies inside, such as the list that a pull refreshes.
    const options = { signal, capture: true, passive: false };
    window.addEventListener('touchmove', move, options);
    window.addEventListener('mousemove', move, options);
    window.addEventListener('touchend', release, options);
    window.addEventListener('touchcancel', release, options);
    window.addEventListener('mouseup', release, options);
    window.addEventListener('contextmenu', (menu) => menu.preventDefault(), options);
    window.addEventListener('keydown', ({ key }) => key === 'Escape' && end(), options);
    for (const scrollable of scrollables) {
      scrollable.addEventListener('scroll', () => state === 'pressed' && end(), { signal });
    }
  };

  const options = { signal: attached.signal, passive: true };
  container.addEventListener('mousedown', press, options);
  container.addEventListener('touchstart', press, options);
  return () => {
    endPress?.();
    attached.abort();
  };
}

const selectText = (allowed: boolean) => {
  const value = allowed ? '' : 'none';
  document.body.style.userSelect = value;
  document.body.style.setProperty('-webkit-user-select', value);
};

/** The browser makes one of the release, which would open what lies there. */
function swallowClick(): void {
  const ignored = new AbortController();
  window.addEventListener(
    'click',
    (click) => {
      click.preventDefault();
      click.stopPropagation();
    },
    { capture: true, signal: ignored.signal },
  );
  setTimeout(() => ignored.abort());
}
