/**
 * Names the two taps that the push settings page tracks.
 */
export const PushPreferenceAnalyticsLabel = {
  billReminders: 'Bill reminders entry clicked from notifications page',
  navigateToDeviceSettingsPage: 'Navigate to Device Settings page',
} as const;
