/** A colour or size of the present theme, by its name without the leading dashes. */
export function getCssVariableValueByName(name: string): string {
  return getComputedStyle(document.documentElement).getPropertyValue(`--${name}`).trim();
}
