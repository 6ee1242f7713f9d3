/** Named page transitions; the others slide. */
export const PageTransition = {
  /** The page comes in from below and goes out downwards. */
  vertical: 'vertical',
  /** For search pages, which appear in place. */
  search: 'search',
} as const;
export type PageTransition = (typeof PageTransition)[keyof typeof PageTransition];

export type NavigationState = Record<string, unknown>;

export interface NavigationOptions {
  /** Read by the new page with `getCurrentNavigationStateValue`. Kept in memory, never in the address. */
  state?: NavigationState;
  queryParams?: Record<string, string | number | boolean>;
  animated?: boolean;
  animation?: PageTransition;
  animationDirection?: 'forward' | 'back';
}

/** A page on the app's own navigation stack. */
export interface NavigationEntry {
  url: string;
  /** Opened as the start of a new stack, as the tab pages are. */
  isRoot: boolean;
  navigationOptions: NavigationOptions;
}

/** Values of the navigation state "action_sheet": the sheet that the new page opens at once. */
export const NavigationActionSheet = {
  DigitalWallet: 'digital-wallet',
  SendMoney: 'send-money',
} as const;
export type NavigationActionSheet =
  (typeof NavigationActionSheet)[keyof typeof NavigationActionSheet];
