import type { NavigationEntry } from './navigation-entry';

export type Stack = readonly NavigationEntry[];

interface Change {
  apply: (stack: Stack) => Stack;
  settled: boolean;
  shown?: Promise<boolean>;
}

/**
 * The pages on the way back, the one in front at the end. It changes before a navigation starts, so that route guards
 * already read the new page's state; a navigation that is refused or fails leaves it as if it had never begun.
 */
export class NavigationStack {
  private base: Stack = [];
  /** Kept until their navigations have ended, so that a refused one can be left out. */
  private changes: Change[] = [];

  get entries(): Stack {
    return this.changes.reduce((stack, { apply }) => apply(stack), this.base);
  }

  /** Those, too, which a page that is still being opened takes off the way back. */
  get all(): Stack {
    return [...this.base, ...this.entries];
  }

  /** Whether a page is being opened. */
  get isMoving(): boolean {
    return this.changes.length > 0;
  }

  change(apply: Change['apply']): void {
    this.changes.push({ apply, settled: true });
    this.foldSettled();
  }

  /** The change holds if `show` could open the page. */
  async changeFor(show: () => Promise<boolean>, apply: Change['apply']): Promise<boolean> {
    const change: Change = { apply, settled: false };
    this.changes.push(change);
    try {
      change.shown = show();
      change.settled = await change.shown;
    } finally {
      if (!change.settled) {
        this.changes = this.changes.filter((other) => other !== change);
      }
      this.foldSettled();
    }
    return change.settled;
  }

  /** Resolves once no page is being opened any more, nor one that a guard has opened in place of its own. */
  async settled(): Promise<void> {
    while (this.isMoving) {
      await Promise.allSettled(this.changes.map(({ shown }) => shown));
    }
  }

  private foldSettled(): void {
    while (this.changes[0]?.settled) {
      this.base = this.changes.shift()!.apply(this.base);
    }
  }
}
