/**
 * Fixed texts that tell from which button a chat was opened, and label the opening itself.
 */
export const ChatOpenButtonLabel = {
  OpenChatCallUsModalButton: 'Call us modal open chat button',
  OpenChatCardExpiryButton: 'Card expiry open chat button',
  OpenChatCardReplacementButton: 'Card replacement open chat button',
  OpenChatInsightsButton: 'Insights page open chat button',
  OpenChatSettingsButton: 'Settings page open chat button',
  OpenChatFloatingActionButton: 'Open chat button floating action button',
} as const;

/**
 * With '/home' as `extra`, `trackEventV2` joins the second text to 'Floating action button source
 * page: /home'.
 */
export const ChatTrackingLabel = {
  OpenChat: 'Open chat',
  /** The route follows, after a blank. */
  FloatingActionButtonSourcePage: 'Floating action button source page:',
} as const;
