import { Type } from '@angular/core';

/** A page of the gallery: one widget, or a few that belong together, in all their states. */
export interface Story {
  /** The last part of its address, /gallery/button. */
  id: string;
  title: string;
  /** The story is a page with a frame of its own, and fills the screen. */
  wholePage?: boolean;
  load: () => Promise<Type<unknown>>;
}
