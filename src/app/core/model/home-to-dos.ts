/** Things to do that the home page offers. */
export const HomeToDoKey = {
  activateCard: 'activate-card',
  setupPayID: 'setup-payID',
  addSpendAccount: 'add-spend-account',
} as const;
export type HomeToDoKey = (typeof HomeToDoKey)[keyof typeof HomeToDoKey];
