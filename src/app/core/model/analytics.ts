/** Parameter keys of an analytics event. */
export const AnalyticsParameterKey = {
  Name: 'moravel_name',
  Value: 'moravel_value',
  Details: 'moravel_details',
} as const;
export type AnalyticsParameterKey =
  (typeof AnalyticsParameterKey)[keyof typeof AnalyticsParameterKey];
