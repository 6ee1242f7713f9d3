/** Start-up, loading and help. */
export const shellPages = {
  AppUnavailablePage: '/app-unavailable',
  DebugInfoPage: '/debug',
  FeedbackPage: '/feedback',
  NavigationRootPage: '/home',
  LoadingPage: '/loading',
} as const;
