const found = new Set<string>();

/**
 * The icon for a name that comes from the back end: itself, else the fallback, else the bank's own
 * sign. Empty without a name, or before the icons have loaded.
 */
export function validateIcon(icon: string | null | undefined, fallback: string): string {
  return icon ? ([icon, fallback, 'digidots'].find(isInIconSet) ?? '') : '';
}

/** The style sheet is the icon set: what it lacks has no content. */
function isInIconSet(name: string): boolean {
  if (!found.has(name)) {
    const probe = document.createElement('i');
    probe.className = `zt-ico-${name}`;
    document.body.append(probe);
    const { content } = getComputedStyle(probe, '::before');
    probe.remove();
    if (!['', 'none', 'normal'].includes(content)) {
      found.add(name);
    }
  }
  return found.has(name);
}
