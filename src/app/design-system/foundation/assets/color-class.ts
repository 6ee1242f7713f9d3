/** Names of palette colours that widgets append to a class of their own. */
export const ColorClass = {
  aquaDarker: 'color-aqua-darker',
  aquaLight: 'color-aqua-light',
  aquaLighter: 'color-aqua-lighter',
  blueLighter: 'color-blue-lighter',
  orangeDarker: 'color-orange-darker',
  orangeLight: 'color-orange-light',
  purpleDarker: 'color-purple-darker',
  purpleLight: 'color-purple-light',
  purpleLighter: 'color-purple-lighter',
  purpleLightest: 'color-purple-lightest',
  redLight: 'color-red-light',
  redDarker: 'color-red-darker',
  yellowLight: 'color-yellow-light',
  aqua: 'color-aqua',
  blue: 'color-blue',
  orange: 'color-orange',
  purple: 'color-purple',
  red: 'color-red',
  yellow: 'color-yellow',
  neutral1: 'color-neutral-1',
} as const;
/**
 * The union of the values above, such as 'color-aqua' or 'color-red'. It can share the constant's
 * name because types and values have separate namespaces; without as const it would widen to
 * string.
 */
export type ColorClass = (typeof ColorClass)[keyof typeof ColorClass];
