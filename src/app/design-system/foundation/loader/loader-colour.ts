/** Colours that a loader's ground and message can take, by the names that pages give. */
const colours: Partial<Record<string, string>> = {
  'color-aqua': 'var(--zt-color-aqua)',
  'color-blue-lighter': 'var(--zt-color-blue-lighter)',
  'color-neutral-0': 'var(--zt-color-neutral-0)',
  'color-neutral-1': 'var(--zt-color-neutral-1)',
  'color-neutral-9': 'var(--zt-color-neutral-9)',
  'color-neutral-10': 'var(--zt-color-neutral-10)',
  'color-orange': 'var(--zt-color-orange)',
  'color-yellow-light': 'var(--zt-color-yellow-light)',
  transparent: 'transparent',
};
const purpleNavy =
  'linear-gradient(149deg, var(--zt-color-purple-dark) 7%, var(--zt-color-purple-darker) 79%)';

/** Null for a name that is not in the table: the ground stays clear. */
export function loaderBackground(name = ''): string | null {
  return name === 'gradient-purple-navy' ? purpleNavy : loaderTextColour(name);
}

export function loaderTextColour(name = ''): string | null {
  return colours[name] ?? null;
}
