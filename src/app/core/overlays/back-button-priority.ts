/** Who hears the device's back button first: the handler with the highest number. */
export const BackButtonPriority = {
  Default: 0,
  Modal: 102,
  Dialog: 103,
  /** What can't be left now; what lies over it hears the button first. */
  Held: 9999,
} as const;
export type BackButtonPriority = (typeof BackButtonPriority)[keyof typeof BackButtonPriority];
