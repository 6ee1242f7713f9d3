/** The theme that is applied; also the value of the attribute `app-theme` on the root element. */
export const Theme = { light: 'light', dark: 'dark' } as const;
export type Theme = (typeof Theme)[keyof typeof Theme];

/** What the customer asked for; `system` follows the device. */
export const ThemePreference = { light: 'light', dark: 'dark', system: 'system' } as const;
export type ThemePreference = (typeof ThemePreference)[keyof typeof ThemePreference];

export const LoadingColor = {
  aquaLight: 'color-aqua-light',
  yellowLight: 'color-yellow-light',
  Default: 'default',
  Grey: 'grey',
  Orange: 'orange',
} as const;
export type LoadingColor = (typeof LoadingColor)[keyof typeof LoadingColor];
