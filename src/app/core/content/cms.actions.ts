import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { DialogType } from '../overlays/dialog-data';

export interface CmsDialogButton {
  type: 'Default' | 'ToAppStore' | 'ToWeb';
  data: { text: string; secondary?: boolean; url?: string };
}

/** A dialog that the back end sends in place of an answer. */
export interface CmsDialog {
  type: 'Simple' | 'StepUp';
  data?: { title?: string; message?: string; type?: DialogType };
  buttons?: CmsDialogButton[];
}

export const CmsActions = createActionGroup({
  source: 'Cms',
  events: {
    InitializeCmsData: emptyProps(),
    ShowCmsDialog: props<{ payload: CmsDialog }>(),
  },
});
