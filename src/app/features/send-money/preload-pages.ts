/** The pages on the way to the review, before the first of them is opened. */
export async function preloadPages(): Promise<void> {
  await Promise.all([
    import('./send-money.routes'),
    import('./payees/stage-pages'),
    import('./amount/send-money-amount.page'),
    import('./review/send-money-review.page'),
  ]);
}
