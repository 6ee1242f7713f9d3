/** What the pages of own-account transfers say in several places. */
export const transferFlowTexts = {
  defaultDescription: 'Internal transfer',
  immediate: {
    action: 'Send money',
    loading: 'Transporting money...',
    done: { title: 'Money sent', withButtons: false },
  },
  scheduled: {
    action: 'Schedule transfer',
    loading: 'Scheduling transfer...',
    done: { message: 'Transfer scheduled', withButtons: false },
  },
} as const;
