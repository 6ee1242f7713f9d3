import type { Type } from '@angular/core';

export interface DialogButton {
  text: string;
  /** "cancel" closes the dialog when the button is pressed; any other role leaves that to the handler. */
  role?: string;
  handler?: () => unknown;
  /**
   * Closing the dialog in any other way ends as this button does. A generic dialog's only button is that
   * by itself.
   */
  isCancel?: boolean;
  secondary?: boolean;
  isLink?: boolean;
}

export type DialogType = 'success' | 'error' | 'info' | 'pending' | 'none';

/** What a caller asks of the dialog service. */
export interface DialogData {
  title?: string;
  /** Mark-up, shown sanitised. Escape what comes from people or other banks. */
  message?: string;
  /** Chooses the icon or animation and its colour; "success" if not given. */
  type?: DialogType;
  /** Icon name in place of the type's own. */
  icon?: string | null;
  /** Animation file in place of icon and type. */
  animation?: string | null;
  /**
   * The first two are shown. A first button without a role or a text takes over "cancel" and "OK",
   * so that a plain { text: 'Close' } closes the dialog; give a blocking dialog another role.
   */
  buttons?: DialogButton[];
  /** One under the other at full width instead of side by side. */
  buttonsStacked?: boolean;
  /** False: a small card that closes by itself after two seconds. */
  withButtons?: boolean;
  iconWithoutOutline?: boolean;
  onAnimationStarted?: () => void;
  /** A dialog of the feature's own; it receives the other fields as inputs. */
  dialogComponent?: Type<unknown>;
  /** Inputs of `dialogComponent`. */
  [input: string]: unknown;
}
