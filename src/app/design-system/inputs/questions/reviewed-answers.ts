/*
 * Turns stored answers into rows for a review table, each with an id, a label and a display text.
 * Ids are looked up in the options handed in, and the texts pass through `plainTextToHtml` before
 * the small helpers at the end wrap them in tags. Rows made of such tags set `isHtml`. The
 * functions keep no state, so callers can use them in any order.
 */
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { notWorkingReasonOptions } from '../../../core/model/question-options';
import type { TaxCountry } from '../../../data/customer/tax-residency';
import type {
  AnswerOption,
  Occupation,
  SourceOfWealthEntry,
} from '../../../data/reference-data/reference-data';
import type { ReviewItem } from '../../display/review-table/review-table.component';

// The answers to the bank's questions, as review tables show them.

type Id = string | number;
/**
 * Null and undefined stand for an unanswered question and give an empty list.
 */
type Ids = readonly Id[] | null | undefined;

export function taxResidencyItem(
  countries: readonly (TaxCountry & { name: string })[],
): ReviewItem {
  // An exempt country shows its reason, others their number. Without countries the joined text is
  // empty, so 'N/A' is shown as plain text.
  const display = countries
    .map(({ name, identifier, taxExemption, taxExemptionReason }) =>
      block(name, paragraph(taxExemption ? taxExemptionReason : identifier)),
    )
    .join('');
  return {
    id: 'tax-residency',
    label: 'Tax residency',
    display: display || 'N/A',
    isHtml: !!display,
  };
}

/** Of people who don't work the reason is kept as their occupation. */
export function workStatusItem(occupationId: Id | null): ReviewItem {
  // `Number` lets an id match whether it arrives as 6 or '6'.
  const reason = notWorkingReasonOptions.find(({ value }) => value === Number(occupationId));
  return { id: 'work-status', label: 'Work status', display: reason?.label ?? 'Working' };
}

/**
 * Whatever is not a listed reason counts as a job, so 128 gives true when no reason has that
 * value.
 */
export function isWorking(occupationId: Id | null): boolean {
  return !notWorkingReasonOptions.some(({ value }) => value === Number(occupationId));
}

export function jobItem(
  {
    occupationId,
    occupationDescription,
  }: { occupationId: Id | null; occupationDescription?: string | null },
  occupations: readonly Occupation[],
): ReviewItem {
  // A description in the customer's answer wins over the one looked up by id. An empty one falls
  // through to the lookup as well.
  const description =
    occupationDescription || occupations.find(({ id }) => id === Number(occupationId))?.description;
  return { id: 'your-job', label: 'Your job', display: plainTextToHtml(description ?? '') };
}

export function accountUseItem(uses: Ids, options: readonly AnswerOption[]): ReviewItem {
  return { id: 'account-use', label: 'Account use', display: chosen(uses, options), isHtml: true };
}

export function sourceOfFundsItem(sources: Ids, options: readonly AnswerOption[]): ReviewItem {
  return {
    id: 'source-of-funds',
    label: 'Source of funds',
    display: chosen(sources, options),
    isHtml: true,
  };
}

export function sourceOfWealthItem(entries: readonly SourceOfWealthEntry[]): ReviewItem {
  const display = entries
    .map(({ country, sources }) => block(country.name, list(sources.map(({ text }) => text))))
    .join('');
  return { id: 'source-of-wealth', label: 'Source of wealth', display, isHtml: true };
}

/**
 * An amount that matches no option leaves an empty paragraph under its heading.
 */
export function accountActivityItem(
  { moneyIn, moneyOut }: { moneyIn: Id | null; moneyOut: Id | null },
  options: readonly AnswerOption[],
): ReviewItem {
  return {
    id: 'account-activity',
    label: 'Account activity',
    display:
      block('Expected money-in', paragraph(textOf(moneyIn, options))) +
      block('Expected money-out', paragraph(textOf(moneyOut, options))),
    isHtml: true,
  };
}

export const list = (texts: readonly string[]): string =>
  `<ul>${texts.map((text) => `<li>${plainTextToHtml(text)}</li>`).join('')}</ul>`;

/**
 * Ids without a matching option vanish: `[1, 99]` with an option for 1 alone gives one list item.
 */
const chosen = (ids: Ids, options: readonly AnswerOption[]) =>
  list((ids ?? []).flatMap((id) => textOf(id, options) ?? []));

/**
 * Compared as strings, so 1 and '1' are the same id.
 */
const textOf = (id: Id | null, options: readonly AnswerOption[]) =>
  options.find(({ value }) => String(value) === String(id))?.text;

/**
 * Only the heading is converted here. `content` goes in as it is, so it has to be HTML from `list`
 * or `paragraph`.
 */
const block = (heading: string, content: string) =>
  `<strong>${plainTextToHtml(heading)}</strong>${content}`;

const paragraph = (text: string | null | undefined) => `<p>${plainTextToHtml(text ?? '')}</p>`;
