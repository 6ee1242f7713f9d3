export const IdvCheckErrorType = {
  /** The identity was not confirmed. */
  idCheckError: 'idCheckError',
  /** The check did not run. */
  apiCallError: 'apiCallError',
  /** The check is passed, but the bank has not heard of it. */
  notReported: 'notReported',
} as const;
export type IdvCheckErrorType = (typeof IdvCheckErrorType)[keyof typeof IdvCheckErrorType];

export const idvCheckErrorTexts: Record<
  IdvCheckErrorType,
  { title: string; description?: string }
> = {
  [IdvCheckErrorType.idCheckError]: {
    title: "We can't sign you up to the Moravel app",
    description:
      "We couldn't confirm your identity with the info you provided, and can't open any accounts for you.",
  },
  [IdvCheckErrorType.apiCallError]: {
    title: 'Something seems to have gone wrong. Please try again.',
    description: "We couldn't start your identity verification process",
  },
  [IdvCheckErrorType.notReported]: {
    title: 'Something seems to have gone wrong. Please try again.',
  },
};
