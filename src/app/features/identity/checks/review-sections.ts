/*
 * Turns the onboarding state into the sections of the about-you review table, each tied to the
 * page where it is edited. The builders for documents and citizenship return null when there is
 * nothing to show, and the main function drops those. Typed text is converted to HTML piece by
 * piece before line breaks are put between the pieces.
 */
import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { AusLongDateFormat } from '../../../core/model/dates';
import { PageKey } from '../../../core/routing/page-key';
import { addressHelpers } from '../../../data/addresses/address-helpers';
import { getIdentityTypeLabel } from '../../../data/identity-documents/identity-check';
import { IdentityDetail, IdentityType } from '../../../data/identity-documents/identity-document';
import { MedicareCardColour } from '../../../data/identity-documents/medicare';
import type { OnboardingState } from '../../../data/onboarding/onboarding.state';
import type {
  ReviewItem,
  ReviewSection,
} from '../../../design-system/display/review-table/review-table.component';
import { list } from '../../../design-system/inputs/questions/reviewed-answers';

type Section = ReviewSection<PageKey>;

/** What a person has told of themselves and their documents. */
export function buildAboutYouTableSections(state: OnboardingState): Section[] {
  const documents = [
    identitySection(state.identityType, state.identityDetail, PageKey.OnboardingYourIdPage),
    identitySection(
      state.secondIdentityType,
      state.secondIdentityDetail,
      PageKey.OnboardingYourSecondIdPage,
    ),
  ];
  // Home loan applicants get no document rows, even if a document is in the state. The filter
  // takes out the nulls of empty sections.
  return [
    aboutYouSection(state),
    addressSection(state),
    ...(state.isHomeloanApplicant ? [] : documents),
    citizenshipSection(state),
  ].filter((section) => !!section);
}

function aboutYouSection(state: OnboardingState): Section {
  const { additionalNames, dateOfBirth, gender } = state;
  // Each name is converted before the join, so the break tags between them stay tags. ['Ann', '',
  // 'Bea'] gives two lines; with no names left the row shows N/A.
  const otherNames = additionalNames.filter(Boolean).map(plainTextToHtml).join('<br>');
  return {
    section: PageKey.OnboardingAboutYouPage,
    reviewItems: [
      textItem('full-name', 'Full name', stringHelpers.formatFullName(state)),
      { id: 'other-name', label: 'Other name', display: otherNames || 'N/A' },
      textItem('gender', 'Gender', gender),
      textItem('date-of-birth', 'Birthday', dateText(dateOfBirth, AusLongDateFormat)),
    ],
  };
}

function addressSection({ primaryAddress, residentialAddress }: OnboardingState): Section {
  const { formatAddress } = addressHelpers;
  return {
    section: PageKey.OnboardingYourAddressPage,
    reviewItems: [
      textItem('residential-address', 'Residential address', formatAddress(residentialAddress)),
      textItem('mailing-address', 'Mailing address', formatAddress(primaryAddress)),
    ],
  };
}

function citizenshipSection({ citizenship }: OnboardingState): Section | null {
  return citizenship.length
    ? {
        section: PageKey.OnboardingCitizenshipPage,
        reviewItems: [
          {
            id: 'citizenship',
            label: 'Citizenship',
            display: list(citizenship.map(({ name }) => name)),
            isHtml: true,
          },
        ],
      }
    : null;
}

function identitySection(
  type: IdentityType,
  detail: IdentityDetail | null,
  section: PageKey,
): Section | null {
  const lines = formatIdentityDocument(type, detail);
  return lines.length
    ? {
        section,
        reviewItems: [
          {
            id: 'identity-type',
            label:
              type === IdentityType.DriverLicence
                ? 'Drivers licence'
                : getIdentityTypeLabel(type, { short: true, plain: true }),
            display: lines.map(plainTextToHtml).join('<br>'),
          },
        ],
      }
    : null;
}

/** Line by line; nothing of a document that is not filled in yet. */
export function formatIdentityDocument(
  type: IdentityType,
  detail: IdentityDetail | null,
): string[] {
  const { cardNumber, expiryDate, number, state } = detail ?? {};
  // There is no default: a new document type without a case here would return undefined, and
  // identitySection would fail on its length.
  switch (type) {
    // Gives nothing until both state and number are there. An expiry of 2027-03-31 is shown as EXP
    // 03/27.
    case IdentityType.DriverLicence:
      return state && number
        ? [`${state} ${number}`, `${state} ${cardNumber}`, `EXP ${dateText(expiryDate, 'MM/yy')}`]
        : [];
    case IdentityType.AustralianPassport:
      return number ? [number, `EXP ${dateText(expiryDate, 'dd/MM/yyyy')}`] : [];
    // Shown once card number, reference number and printed name are all there. An expiry of
    // 2027-03-31 becomes 03/2027 on a green card and 31/03/2027 on another colour.
    case IdentityType.Medicare:
      return cardNumber && detail?.referenceNumber && detail.nameOnCard
        ? [
            formatMedicareCardNumber(cardNumber),
            `${detail.referenceNumber} ${detail.nameOnCard}`,
            dateText(
              expiryDate,
              detail.cardColour === MedicareCardColour.green ? 'MM/yyyy' : 'dd/MM/yyyy',
            ),
          ]
        : [];
    // Unlike the others it shows whatever is filled in. The inner filter keeps a lone district
    // free of a trailing comma, the outer one drops empty lines.
    case IdentityType.BirthCertificate:
      return [
        [detail?.registrationDistrict, detail?.registrationState].filter(Boolean).join(', '),
        detail?.certificateNumber,
        detail?.registrationNumber,
        dateText(detail?.registrationDate, AusLongDateFormat),
      ].filter((line): line is string => !!line);
  }
}

/**
 * Strips spaces first, so that a number already spaced this way comes out the same. 2123456701
 * becomes 2123 45670 1; with fewer than nine characters the pattern doesn't match and the number
 * stays unspaced.
 */
const formatMedicareCardNumber = (number: string) =>
  number.replace(/\s/g, '').replace(/^(.{4})(.{5})/, '$1 $2 ');

/**
 * parseISO takes a date without a time as local midnight, where new Date would take UTC and could
 * show the day before. A missing date gives empty text; an unreadable one makes format throw.
 */
const dateText = (date: string | null | undefined, form: string) =>
  date ? format(parseISO(date), form) : '';

const textItem = (id: string, label: string, text: string | null): ReviewItem => ({
  id,
  label,
  display: plainTextToHtml(text ?? ''),
});
