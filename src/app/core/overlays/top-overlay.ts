/** What lies over the page, or the uppermost of it: a dialog, a sheet or a waiting layer. */
export const topOverlay = (): Element | undefined =>
  [
    ...document.querySelectorAll(':is(ion-loading, ion-modal, ion-popover):not(.overlay-hidden)'),
  ].at(-1);
