/*
 * Presses the accept button while the loading page is made to fail at once, and checks where the
 * customer is sent for each error code. Routing, dialogs and the shared flow are replaced by stubs
 * that answer immediately, so no request is made and no dialog has to be closed by hand.
 */
import { provideStore } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SharedAccountFlowService } from './shared-account-flow.service';
import { SharedAccountsAcceptInvitationPage } from './shared-accounts-accept-invitation.page';

// Each row pairs an error code with the pages that should be opened afterwards. An invitation that
// is no longer open or has expired leads to the account list; in the last row no page is opened.
it.each([
  ['INVITATION-NOT-OPEN', [PageKey.AccountListPage]],
  ['INVITATION-EXPIRED', [PageKey.AccountListPage]],
  ['', []],
])('after "%s" a second try is offered only if it may fare better', async (code, opened) => {
  // Typed with its page argument, so that the calls can be read back by page at the end.
  const navigateForward = vi.fn<(page: string) => Promise<boolean>>(async () => true);
  await render(SharedAccountsAcceptInvitationPage, {
    providers: [
      provideStore(),
      {
        provide: RoutingService,
        useValue: {
          navigateForward,
          navigateBackward: async () => true,
          // Goes straight to `errorAction` with the row's code and never calls `load`, which keeps
          // the test to what happens after a failure.
          navigateToLoading: ({ errorAction }: { errorAction: (error: object) => void }) =>
            errorAction({ code }),
        },
      },
      {
        provide: DialogService,
        useValue: {
          // Calls `didDismiss` at once, as if the customer had closed the dialog. Whatever the
          // page does after the dialog hangs on this call.
          show: async (_: DialogData, { didDismiss }: { didDismiss: () => void }) => didDismiss(),
        },
      },
      {
        provide: SharedAccountFlowService,
        useValue: {
          // The least that the page needs in order to render and accept: a product with a name and
          // content, and an invitation with an id.
          product: () => ({ jointName: 'Shared Spend', content: {} }),
          sharing: () => ({ selectedInvitation: { invitationId: 'i' } }),
        },
      },
    ],
  });
  await userEvent.click(screen.getByRole('button', { name: 'Open account' }));
  // Compares the whole list of pages, so a second or unexpected navigation fails the test too, not
  // just a missing one.
  expect(navigateForward.mock.calls.map(([page]) => page)).toEqual(opened);
});
