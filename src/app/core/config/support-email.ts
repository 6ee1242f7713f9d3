/** SETTING of the operator: where customers write to. A stand-in that nobody has. */
export const SupportEmail = { feedback: 'feedback@moravel.example' } as const;
