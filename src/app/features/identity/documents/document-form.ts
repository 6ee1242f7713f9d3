import { FormControl, FormGroup } from '@angular/forms';
import { IdentityDetail, IdentityType } from '../../../data/identity-documents/identity-document';
import { CustomerName, medicareNoMiddleName } from '../../../data/identity-documents/medicare';

/** The form of one document. Its fields join it and find there what the customer has typed before. */
export function documentForm(detail?: IdentityDetail | null): FormGroup {
  const { middleNameOnCard, ...typed } = detail ?? {};
  const values = {
    ...typed,
    // The card's name is chosen by its middle name.
    ...(typed.nameOnCard && { nameOnCard: middleNameOnCard ?? medicareNoMiddleName }),
  };
  const form = new FormGroup({});
  for (const [name, value] of Object.entries(values)) {
    form.addControl(name, new FormControl(value));
  }
  return form;
}

/** The answers of such a form as the sign-up keeps them. */
export function documentOf(
  type: IdentityType,
  answers: IdentityDetail,
  { firstName, lastName }: CustomerName,
): IdentityDetail {
  switch (type) {
    case IdentityType.AustralianPassport:
      return { country: 'AUS', ...answers };
    case IdentityType.Medicare: {
      const { nameOnCard: chosen, ...card } = answers;
      const middleNameOnCard = chosen === medicareNoMiddleName ? null : chosen;
      const nameOnCard = [firstName, middleNameOnCard, lastName].filter(Boolean).join(' ');
      return { ...card, nameOnCard, ...(middleNameOnCard && { middleNameOnCard }) };
    }
    default:
      return answers;
  }
}
