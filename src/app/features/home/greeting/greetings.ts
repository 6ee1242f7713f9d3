/** A way to say hello. `<NAME>` stands for the customer. Hours are local, the last one excluded. */
export interface GreetingEntry {
  /**
   * Also serves as the identity of a greeting: GreetingStore skips entries whose text equals the
   * current one. Only the first name placeholder is replaced, so use it once at most.
   */
  message: string;
  /**
   * One is picked at random; without any, the greeting has no emoji.
   */
  emojis?: string[];
  /**
   * Both ends lie within one day. A range past midnight such as [22, 4] would fit no hour at all,
   * so it takes two entries.
   */
  hours?: [from: number, to: number];
  /** Sunday is 0. */
  weekday?: number;
  /** Every year when no year is given. January is 1. */
  date?: [day: number, month: number, year?: number];
}

/**
 * Offered when the customer has turned surprises off. The two entries without hours fit at any
 * time, so one is left to pick even after the current message is filtered out.
 */
export const plainGreetings: GreetingEntry[] = [
  { message: 'Good morning <NAME>', hours: [0, 4] },
  { message: 'Hi there <NAME>' },
  { message: 'Hey <NAME>' },
  { message: 'Good afternoon <NAME>', hours: [12, 17] },
  { message: 'Good evening <NAME>', hours: [17, 24] },
];

/**
 * None has a date, so all that fit compete. On a Friday at 13:00 there are five, each with the
 * same chance; on a Saturday at that hour TGIF drops out and leaves four.
 */
const greetingsOfTheHour: GreetingEntry[] = [
  { message: 'Hey night owl', emojis: ['🦉'], hours: [0, 4] },
  { message: 'Good morning early bird', emojis: ['🌅'], hours: [4, 6] },
  { message: 'We missed you', emojis: ['❤️'], hours: [12, 15] },
  { message: 'Hi there <NAME>' },
  { message: 'Hey <NAME>' },
  { message: 'Good afternoon <NAME>', hours: [12, 17] },
  { message: 'Good evening <NAME>', emojis: ['🌘'], hours: [17, 24] },
  { message: 'TGIF', emojis: ['😎'], hours: [7, 22], weekday: 5 },
  { message: "Here's to the weekend", emojis: ['💃'], hours: [17, 24], weekday: 5 },
];

/**
 * Hours that are left out stay undefined, which getAvailableGreetings reads as the whole day.
 */
const on = (
  date: GreetingEntry['date'],
  message: string,
  emojis: string[] = [],
  hours?: GreetingEntry['hours'],
): GreetingEntry => ({ date, message, emojis, hours });

/**
 * Without a year these return every year. Where hours are given, the day is special only for that
 * time: on 3 February the greeting stands alone until noon, and then those of the hour take over.
 */
const greetingsOfTheYear: GreetingEntry[] = [
  on([1, 1], "Here's to a great year!", ['🥂']),
  on([2, 1], "Here's to a great year!", ['🥂']),
  on([3, 1], "Here's to a great year!", ['🥂']),
  on([2, 2], "It's Groundhog Day", ['🔁']),
  on([3, 2], "It's Groundhog Day", ['🔁'], [0, 12]),
  on([4, 2], "It's Groundhog Day", ['🔁'], [0, 10]),
  on([9, 2], 'Pineapple on pizza?', [], [0, 16]),
  on([13, 2], "It's Galentine's Day", ['💃']),
  on([14, 2], 'Love is in the air', ['💘']),
  on([1, 3], 'Autumn is here', ['🍂']),
  on([8, 3], "It's International Women's Day", ['💜']),
  on([17, 3], "Top of the mornin'", ['🍀']),
  on([31, 3], 'Marching on', ['🚶']),
  on([25, 4], 'Lest we forget'),
  on([4, 5], 'May the 4th be with you', ['👊', '⭐️']),
  on([5, 5], "It's Cinco de Mayo!"),
  on([31, 5], 'Winter is coming', ['❄']),
  on([1, 6], 'Happy Pride Month!', ['🏳️‍🌈']),
  on([16, 6], "We're happy little Vegemites", ['🍞']),
  on([1, 7], 'Tax time...  too soon?', ['💰']),
  on([25, 7], 'Merry Christmas', ['🎄']),
  on([1, 8], 'Happy birthday to every horse!', ['🐴', '🎁']),
  on([8, 8], "It's International Cat Day!", ['🐱']),
  on([26, 8], "It's International Dog Day!", ['🐶']),
  on([1, 9], 'Spring has sprung', ['🌱']),
  on([21, 9], 'Do you remember?', ['🕺']),
  on([1, 10], 'But first, coffee', ['☕']),
  on([5, 10], "It's World Teacher Day", ['🍎']),
  on([31, 10], "It's spooky season", ['👻', '🎃']),
  on([11, 11], 'Lest we forget'),
  on([1, 12], 'Summer is here', ['😎']),
  on([25, 12], 'Merry Christmas', ['🎄', '🎅']),
  on([26, 12], 'Boxing Day!', ['🛍️']),
];

/**
 * These come after the yearly ones and lose to them on the same day: on 1 December 2025 "Summer is
 * here" stands alone, and Cyber Monday can turn up only when another greeting is asked for. Once
 * its date has passed an entry never fits again, so each year needs its own.
 */
const greetingsOfOneYear: GreetingEntry[] = [
  on([29, 1, 2025], 'Happy Lunar New Year!', ['🐍']),
  on([17, 2, 2026], 'Happy Lunar New Year!', ['🐎']),
  on([20, 4, 2025], 'Happy Easter', ['🐰']),
  on([5, 4, 2026], 'Happy Easter', ['🐰']),
  on([30, 3, 2025], 'Eid Mubarak', ['🌕'], [19, 24]),
  on([31, 3, 2025], 'Eid Mubarak', ['🌕']),
  on([19, 3, 2026], 'Eid Mubarak', ['🌕'], [19, 24]),
  on([20, 3, 2026], 'Eid Mubarak', ['🌕']),
  on([20, 10, 2025], 'Happy Diwali', ['🪔']),
  on([23, 12, 2025], 'Festivus for the rest of us', ['🙌']),
  on([6, 7, 2025], "It's NAIDOC Week", ['🖤💛❤️']),
  on([5, 10, 2025], 'NRL Grand Final Day', ['🏉']),
  on([27, 9, 2025], 'AFL Grand Final Day', ['🏟️']),
  on([3, 3, 2025], 'Oscars Night', ['💃']),
  on([16, 3, 2025], 'Start your engines', ['🏁']),
  on([25, 3, 2025], 'Federal Budget Day', ['💰']),
  on([20, 9, 2025], "Cheers! It's Oktoberfest", ['🍻']),
  on([28, 11, 2025], 'Black Friday sales!', ['🛍️']),
  on([1, 12, 2025], "It's Cyber Monday!", ['🤖']),
];

/** On one day the first one counts. */
export const surpriseGreetings: GreetingEntry[] = [
  ...greetingsOfTheHour,
  ...greetingsOfTheYear,
  ...greetingsOfOneYear,
];

/**
 * Has no date, so in a list as it stands it would fit every day. GreetingStore adds a copy with
 * today's date, and only on the birthday.
 */
export const birthdayGreeting: GreetingEntry = {
  message: 'Happy birthday <NAME>!',
  emojis: ['🎉', '🎇', '🎂', '🎁'],
};

/**
 * Dated by GreetingStore in the same way, and listed after the birthday, which therefore wins when
 * both fall on one day.
 */
export const anniversaryGreeting: GreetingEntry = {
  message: 'Happy anniversary with us!',
  emojis: ['🎉', '🤠', '💖'],
};
