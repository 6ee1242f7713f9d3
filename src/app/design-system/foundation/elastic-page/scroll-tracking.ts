/** What a scroll event of the content tells. */
export interface ScrollDetail {
  scrollTop: number;
  velocityY: number;
}

/** Where scrolling begins to count as being away from the top. */
const topArea = 100;
/** How near to the end of the content counts as its end. */
const endArea = 20;

interface Reactions {
  headerHidden: (hidden: boolean) => void;
  backToTop: (active: boolean) => void;
  hideNavBar: () => void;
  showNavBar: () => void;
}

/**
 * Reads from the scrolling of a page what should hide and show. It runs with every frame, so it looks at
 * numbers only; the one measurement is made when a scroll has come to rest.
 */
export class ScrollTracking {
  private last: ScrollDetail = { scrollTop: 0, velocityY: 0 };

  constructor(
    private readonly react: Reactions,
    /** Height of the header in the content, in pixels. */
    private readonly headerHeight: () => number,
    /** Pixels left below the screen. */
    private readonly remaining: () => number,
  ) {}

  scroll(detail: ScrollDetail): void {
    this.last = { scrollTop: detail.scrollTop, velocityY: detail.velocityY };
    const { scrollTop, velocityY } = detail;
    if (velocityY > 0 && scrollTop > 0) {
      this.react.headerHidden(true);
      this.react.hideNavBar();
    } else if (velocityY < 0 || scrollTop === 0) {
      // Also a page that jumps to its top, or becomes too short to scroll, shows its heading again.
      if (scrollTop < topArea) {
        this.react.headerHidden(false);
        this.react.backToTop(false);
      }
      if (scrollTop < this.headerHeight()) {
        this.react.showNavBar();
      }
    }
  }

  scrollEnd(): void {
    const { scrollTop, velocityY } = this.last;
    if (velocityY > 0) {
      if (scrollTop >= topArea) {
        this.react.backToTop(true);
      }
      if (this.remaining() < endArea) {
        this.react.showNavBar();
      }
    } else if (velocityY < 0 && scrollTop >= this.headerHeight()) {
      this.react.showNavBar();
    }
  }
}
