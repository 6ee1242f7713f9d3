/** `Name` of the steps of the earlier pay flow. */
export const PaymentAnalyticsLabel = {
  newBsbContact: 'New BSB and Account Number Contact clicked',
  newPayIdContact: 'New PayId Contact clicked',
  newBpayContact: 'New Bpay Contact clicked',
  existingBsbContact: 'Existing BSB and Account Number Contact clicked',
  existingPayIdContact: 'Existing PayId Contact clicked',
  existingBpayContact: 'Existing Bpay Contact clicked',
  startTransfer: 'Start Internal Transfer clicked',

  contactDetailsConfirmed: 'Contact Details Confirmd',
  billerCodeConfirmed: 'Bpay Biller Code Confirmed',
  billerConfirmed: 'Bpay Biller Reviewed and Confirmed',
  referenceConfirmed: 'Bpay Reference Number Confirmed',
  payIdChecked: 'PayId Checked',
  payIdConfirmed: 'PayId Reviewed and Confirmed',
  amountConfirmed: 'Confirm Amount and From Account Clicked',
  descriptionConfirmed: 'Description Confirmed',
  reviewConfirmed: 'Payment Review Confirmed',
  paymentCompleted: 'Successful Payment Completed',
  savePayeeAsContact: 'SavePayeeAsContact',
} as const;
/**
 * Union of the texts above, under the same name as the object, since types and values don't clash.
 * It rests on the as const: without it the union would widen to string. So 'PayId Checked' fits
 * the type, while the key 'payIdChecked' doesn't.
 */
export type PaymentAnalyticsLabel =
  (typeof PaymentAnalyticsLabel)[keyof typeof PaymentAnalyticsLabel];

/**
 * A separate set of texts, without a union type of its own; as const still keeps each value a
 * literal for whoever refers to it.
 */
export const PaymentAnalyticsDetails = {
  bsbAccountNumberConfirmed: 'Bsb Account Number Confirmed',
  newPayId: 'New PayId',
  existingPayId: 'Existing PayId',
} as const;
