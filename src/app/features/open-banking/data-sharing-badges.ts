/*
 * Defines the badges of the data sharing pages, which differ only in label and theme.
 */
import { BadgeFontSize, BadgeTheme } from '../../core/model/widgets';

const badge = (label: string, theme: BadgeTheme) => ({
  label,
  theme,
  fontSize: BadgeFontSize.small,
  isCapitalized: false,
});

/**
 * Tiles share these objects rather than getting copies, so changing one in place would alter each
 * tile that shows it.
 */
export const BadgePropertiesEnabled = badge('Data sharing enabled', BadgeTheme.default);
export const BadgePropertiesDisabled = badge('Data sharing disabled', BadgeTheme.grey);
export const pendingApprovalBadge = badge('Pending approval', BadgeTheme.orange);
export const BadgePropertiesUpdated = badge('Updated', BadgeTheme.purple);
export const newScopeBadge = badge('New', BadgeTheme.purple);
