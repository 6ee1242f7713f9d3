/** The address with which the app was opened, before the start page took its place. */
export const openedWith = window.location.pathname + window.location.search;
