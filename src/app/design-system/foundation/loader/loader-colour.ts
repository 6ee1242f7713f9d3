interface LoaderColour {
  ground: string;
  /** The theme whose text and spinner can be seen on it. */
  theme?: 'light' | 'dark';
}

/** Colours that a loader's ground and message can take, by the names that pages give. */
const colours: Partial<Record<string, LoaderColour>> = {
  'color-aqua': { ground: 'var(--zt-color-aqua)', theme: 'light' },
  'color-blue-lighter': { ground: 'var(--zt-color-blue-lighter)', theme: 'light' },
  'color-neutral-0': { ground: 'var(--zt-color-neutral-0)', theme: 'light' },
  'color-neutral-1': { ground: 'var(--zt-color-neutral-1)', theme: 'light' },
  'color-neutral-9': { ground: 'var(--zt-color-neutral-9)', theme: 'dark' },
  'color-neutral-10': { ground: 'var(--zt-color-neutral-10)', theme: 'dark' },
  'color-orange': { ground: 'var(--zt-color-orange)', theme: 'light' },
  'color-yellow-light': { ground: 'var(--zt-color-yellow-light)', theme: 'light' },
  'gradient-purple-navy': {
    ground:
      'linear-gradient(149deg, var(--zt-color-purple-dark) 7%, var(--zt-color-purple-darker) 79%)',
    theme: 'dark',
  },
  /** The page's own, in both themes. */
  background: { ground: 'var(--zt-background)' },
  transparent: { ground: 'transparent' },
};

/** Nothing for a name that is not in the table: the ground stays clear. */
export function loaderColour(name = ''): LoaderColour | undefined {
  return colours[name];
}

/** A gradient is no colour for text. */
export function loaderTextColour(name = ''): string | undefined {
  return name === 'gradient-purple-navy' ? undefined : colours[name]?.ground;
}
