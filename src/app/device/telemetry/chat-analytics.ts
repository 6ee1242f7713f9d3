export const ChatOpenButtonLabel = {
  OpenChatFloatingActionButton: 'Open chat button floating action button',
} as const;

export const ChatTrackingLabel = {
  /** The route follows, after a blank. */
  FloatingActionButtonSourcePage: 'Floating action button source page:',
} as const;
