/*
 * Holds the to-do tiles the sandbox offers, grouped into categories. Tasks are written as short
 * tuples, which `category` expands into the records the app reads, numbering them by their
 * position. Categories, in contrast, carry an explicit priority that is independent of their place
 * in the list.
 */
import type {
  Achievement,
  AchievementCategory,
} from '../../src/app/data/achievements/achievement.ts';
import type {
  AchievementCategoryIds,
  ToDoTileId,
} from '../../src/app/data/achievements/achievements.ts';

type Task = [id: ToDoTileId, title: string, text: string, more?: Partial<Achievement>];

/**
 * Moving a task within its list changes its priority, which runs from 1. `more` is spread last, so
 * it could override that too; when it is left out, nothing is added.
 */
const category = (
  priority: number,
  categoryId: AchievementCategoryIds,
  tileHeader: string,
  tileSubtitle: string,
  tasks: Task[],
): AchievementCategory => ({
  categoryId,
  priority,
  tileHeader,
  tileSubtitle,
  achievements: tasks.map(([achievementId, title, text, more], i) => ({
    achievementId,
    priority: i + 1,
    tileHeader: title,
    tileSubtitle: text,
    ...more,
  })),
});

/**
 * Spread into each task that names it, so the tasks don't share the object itself.
 */
const auto = { autoCompleteOnly: true };

/**
 * The last entry has priority 1, ahead of the first with 2. A task id isn't unique across the
 * list: `setSavingsTarget` stands in two categories, so look a task up together with its category.
 */
export const achievementCategories: AchievementCategory[] = [
  category(2, 'categorySecurity', 'Stay secure', 'Know first when something happens.', [
    ['turnOnNotifications', 'Turn on notifications', 'Hear of payments and log-ins at once.'],
    ['verifyEmail', 'Verify your email', 'So that we can reach you.', auto],
  ]),
  category(3, 'categoryEssentials', 'Set up the essentials', 'Get ready to pay and be paid.', [
    ['activateCard', 'Activate your card', 'It takes a minute.', auto],
    ['setUpDigitalWallet', 'Add your card to your phone', 'Pay without your wallet.'],
    ['setUpPayId', 'Create a PayID', 'Be paid at your mobile number.', auto],
    ['connectExternalAccounts', 'Connect another bank', 'See all your money in one place.'],
    ['reorderAccounts', 'Reorder your accounts', 'Put first what matters most.'],
    ['customiseHomeScreen', 'Make home yours', 'Choose what you see there.'],
  ]),
  category(4, 'categoryKickstartSavings', 'Kickstart your savings', 'Small steps add up.', [
    ['depositIntoSaveAccount', 'Earn bonus interest', 'Deposit into your Save account.', auto],
    ['setSavingsTarget', 'Set a savings target', 'Know what you save for.'],
    ['renameSaveAccount', 'Name your Save account', 'Call it what it is for.'],
  ]),
  category(5, 'categoryMaximiseMoney', 'Make more of your money', 'Plan what comes next.', [
    ['trackBills', 'Track your bills', 'See them before they are due.'],
    ['setUpPayCycle', 'Set up your pay cycle', 'Plan from payday to payday.'],
    ['setSavingsTarget', 'Set a savings target', 'Know what you save for.'],
    ['setUpLowBalanceAlert', 'Set a low balance alert', 'Never run short unseen.'],
  ]),
  // Its tasks are purchases, which the app reads from the referral campaign.
  category(1, 'categoryCampaignReferral', '', '', []),
];
