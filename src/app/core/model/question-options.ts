export const YesNoAnswer = { Yes: 'yes', No: 'no' } as const;
export type YesNoAnswer = (typeof YesNoAnswer)[keyof typeof YesNoAnswer];

export const yesNoOptions = [
  { label: 'Yes', value: YesNoAnswer.Yes },
  { label: 'No', value: YesNoAnswer.No },
];

export const Gender = { male: 'Male', female: 'Female', unspecified: 'Unspecified' } as const;
export type Gender = (typeof Gender)[keyof typeof Gender];
