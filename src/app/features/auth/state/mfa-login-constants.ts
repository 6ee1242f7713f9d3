import { SomethingWentWrongDialog, WrongPasswordDialog } from '../../../core/errors/default-texts';
import type { ErrorTexts } from '../../../core/errors/error-code-message';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { PageKey } from '../../../core/routing/page-key';

const stack = (...pages: PageKey[]) => pages.map((url, index) => ({ url, isRoot: index === 0 }));

const fromWelcomePage = [
  PageKey.OnboardingWelcomePage,
  PageKey.MfaLoginEnterIdentityPage,
  PageKey.MfaLoginMethodPage,
];
const fromPasskeyLoginPage = [PageKey.PasskeyLoginPage, PageKey.MfaLoginMethodPage];

/** What the pages of the log-in that works on any device have in common. */
export const MfaLoginConstants = {
  somethingWentWrongDialog: SomethingWentWrongDialog,
  wrongPasswordDialog: WrongPasswordDialog,
  tooManyAttemptsDialog: {
    title: "You've made too many attempts.",
    message: 'We can help on a quick call.',
    buttons: [{ text: 'Next', role: 'cancel' }],
  } satisfies DialogData,

  cardErrorMessages: {
    [IdentityErrorCode.cardTooManyAttempts]:
      "You've made too many attempts. Please give us a call.",
  } satisfies ErrorTexts,

  /** For `setNavigationStackAndNavigate`: the last page opens, the others are the way back. */
  welcomeStack: stack(...fromWelcomePage),
  welcomeToCallUsStack: stack(...fromWelcomePage, PageKey.MfaLoginCallUsPage),
  passkeyLoginStack: stack(...fromPasskeyLoginPage),
  passkeyLoginToCallUsStack: stack(...fromPasskeyLoginPage, PageKey.MfaLoginCallUsPage),
};
