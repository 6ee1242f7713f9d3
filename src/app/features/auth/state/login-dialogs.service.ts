import { inject, Service } from '@angular/core';
import { CheckUsernameDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { CallUsService } from '../../settings/public-widgets';

/** Dialogs of the log-in after which the customer has to call. */
@Service()
export class LoginDialogsService {
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly callUsService = inject(CallUsService);

  showDeviceLimit(message: string): Promise<void> {
    return this.showCallUs(
      "You've reached the limit for registered devices",
      message,
      'OK, got it',
    );
  }

  /** `closeText` is on the button that leaves things as they are. */
  async showCallUs(title: string, message: string, closeText: string): Promise<void> {
    await this.dialogService.show({
      type: 'error',
      title,
      message,
      buttonsStacked: true,
      buttons: [
        { text: 'Call us', role: 'call', handler: () => this.callUsService.openActionSheet() },
        { text: closeText, role: 'cancel', secondary: true },
      ],
    });
  }

  /** Several customers share the mobile number. Afterwards the log-in begins anew. */
  async showCheckUsername(): Promise<void> {
    const { DialogCallUsComponent } = await import('../../settings/public-widgets');
    await this.dialogService.show(
      {
        ...CheckUsernameDialog,
        dialogComponent: DialogCallUsComponent,
        type: 'error',
        icon: 'alert',
        showSecondaryButton: false,
      },
      {
        didDismiss: () =>
          void this.routingService.navigateForward(PageKey.OnboardingWelcomePage, {
            routeAsRoot: true,
          }),
      },
    );
  }
}
