/** Marks an overlay that has begun to close. */
export const willDismiss = 'zt-overlay-will-dismiss';

/** What lies over the page, or the uppermost of it: a dialog, a sheet or a waiting layer. What fades away doesn't. */
export const topOverlay = (): Element | undefined =>
  [
    ...document.querySelectorAll(
      `:is(ion-loading, ion-modal, ion-popover):not(.overlay-hidden, [${willDismiss}])`,
    ),
  ].at(-1);
