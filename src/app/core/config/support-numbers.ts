/** SETTINGS of the operator: the bank's support line. These numbers are stand-ins that nobody has. */
export const SupportNumbers = {
  /** To dial within Australia. */
  domestic: '1300975707',
  domesticDisplay: '1300 975 707',
  /** For callers abroad. */
  international: '+61255501234',
  /** The number that callers of the National Relay Service ask for. */
  relayServiceDisplay: '1300 975 707',
} as const;

export const InternationalCustomerSupportPhoneNumber = SupportNumbers.international;
