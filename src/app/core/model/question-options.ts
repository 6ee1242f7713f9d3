/**
 * Keeps the fixed answers to form questions as constants with union types of the same names, and
 * pairs them with labels in option lists. The lists take their values from the constants where
 * there are such, so a label can change without changing what is stored.
 */
export const YesNoAnswer = { Yes: 'yes', No: 'no' } as const;
export type YesNoAnswer = (typeof YesNoAnswer)[keyof typeof YesNoAnswer];

/**
 * Both values are non-empty strings, so "no" is truthy: compare with YesNoAnswer.No instead of
 * testing the value itself.
 */
export const yesNoOptions = [
  { label: 'Yes', value: YesNoAnswer.Yes },
  { label: 'No', value: YesNoAnswer.No },
];

export const Gender = { male: 'Male', female: 'Female', unspecified: 'Unspecified' } as const;
export type Gender = (typeof Gender)[keyof typeof Gender];

/**
 * Here "No" is false, which a truthiness test cannot tell from a question not yet answered.
 */
export const yesNoBooleanOptions = [
  { label: 'Yes', value: true },
  { label: 'No', value: false },
];

export const EmploymentStatus = { Working: 'WORKING', NotWorking: 'NOT WORKING' } as const;
export type EmploymentStatus = (typeof EmploymentStatus)[keyof typeof EmploymentStatus];

export const employmentStatusOptions = [
  { label: 'Working', value: EmploymentStatus.Working },
  { label: 'Not working', value: EmploymentStatus.NotWorking },
];

/** The bank keeps them as occupations: these are the ids. */
export const NotWorkingReason = { Minor: 2, Studying: 1, NotWorking: 7, Retired: 6 } as const;
/**
 * A union of the numbers 1, 2, 6 and 7, so the id as a string, such as '7', does not fit.
 */
export type NotWorkingReason = (typeof NotWorkingReason)[keyof typeof NotWorkingReason];

export const notWorkingReasonOptions = [
  { label: "I'm under 18", value: NotWorkingReason.Minor },
  { label: "I'm a student", value: NotWorkingReason.Studying },
  { label: "I'm unemployed", value: NotWorkingReason.NotWorking },
  { label: "I'm retired", value: NotWorkingReason.Retired },
];

/** Who need not give a tax file number. The values are the bank's. */
export const pensionOptions = [
  {
    label: 'I receive an age, service or disability support pension',
    value: 'Pensioner (Aged, Invalid or Service)',
  },
  {
    label: 'I receive other eligible Centrelink pensions or benefits',
    value: 'Pensioner (Not Aged, Invalid or Service)',
  },
];
