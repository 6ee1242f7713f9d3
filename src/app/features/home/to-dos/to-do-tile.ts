import type { AssetImage } from '../../../design-system/foundation/assets/asset-image';

/** Something to do as the home page shows it. */
export interface HomeToDoTile {
  /** Under which it is dismissed. */
  id: string;
  name: string;
  /** May hold mark-up, as the second message. */
  message: string;
  messageTwo?: string;
  linkText?: string;
  linkIcon?: string;
  icon?: string;
  image?: AssetImage;
  imageAltText?: string;
  action?: () => void;
  /** It goes when it is done. */
  cannotDismiss?: boolean;
  highPriority?: boolean;
}
