/*
 * Shows groups of upcoming payments in three states: scheduled, predicted and empty. The dated
 * entries share one day computed when the story is created, so they stay in the near future
 * whenever it is opened.
 */
import { Component } from '@angular/core';
import { addDays, formatISO } from 'date-fns';
import { ComingUpGroupComponent } from '../../design-system/display/coming-up-group/coming-up-group.component';

@Component({
  selector: 'story-coming-up',
  imports: [ComingUpGroupComponent],
  template: `
    <zt-coming-up-group
      groupHeading="Scheduled"
      displayFromAccount
      [listButtonOptions]="{ copy: 'Payment failed', variant: 'warning', secondaryCopy: 'Retry' }"
      [upcomingPayments]="scheduled"
    />
    <zt-coming-up-group groupHeading="Predicted" displayDays [upcomingPayments]="predicted" />
    <zt-coming-up-group [upcomingPayments]="[]" />
  `,
})
export class ComingUpStory {
  /**
   * Three days ahead as a date without a time: from the 30th of a 31-day month it gives the 2nd.
   * It must stay above the lists, because field initialisers run in order and both read it.
   */
  private readonly soon = formatISO(addDays(new Date(), 3), { representation: 'date' });

  protected readonly scheduled = [
    {
      nextTransferDate: this.soon,
      transactionType: 'BpayPayment' as const,
      billerShortName: 'Harbour Energy and Water Services of Greater Sydney',
      accountLabel: 'Everyday Spend',
      frequency: 'HalfYearly',
      transferAmount: 184.2,
    },
  ];
  /**
   * The second entry has a name and nothing else, to show a prediction without a date or amount.
   */
  protected readonly predicted = [
    {
      merchantName: 'Corner Gym',
      bankName: 'moravel',
      isRecurring: true,
      frequency: 'Monthly',
      prediction: { amountValue: 39.9, amountCurrency: 'AUD', date: this.soon },
    },
    { merchantName: 'No date and no amount' },
  ];
}
