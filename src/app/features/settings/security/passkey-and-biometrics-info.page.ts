/*
 * Shows fixed questions and answers about passkeys and biometrics in a modal. The texts are all in
 * the template, and nothing is loaded or computed. The back button is hidden because the page is
 * closed rather than navigated away from: its cancel event calls dismiss on ModalService, the
 * service through which passkeyInfoOpener shows it.
 */
import { Component, inject } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

/** What people ask about passkeys and biometrics. */
@Component({
  selector: 'page-passkey-and-biometrics-info',
  imports: [LinkExternalComponent, PageComponent],
  template: `
    <zt-page
      bigHeading
      heading="More about passkeys and biometrics"
      hideBackButton
      showCancelButton
      (cancelEvent)="modalService.dismiss()"
    >
      <h2 class="h3">What is a passkey?</h2>
      <p>
        A passkey logs you in to apps and websites without a password. It uses your device's screen
        lock, biometrics or credential manager.
      </p>
      <h2 class="h3">How do passkeys work?</h2>
      <p>
        A passkey is a hidden key that unlocks once your device has verified that it's you. You can
        verify yourself with:
      </p>
      <ul>
        <li>face or fingerprint recognition</li>
        <li>a screen lock, such as a PIN or swipe pattern</li>
        <li>a password or credential manager.</li>
      </ul>
      <h2 class="h3">How do I manage passkeys in the Moravel app?</h2>
      <ol>
        <li>Go to "Settings"</li>
        <li>Select "Security &amp; login"</li>
        <li>Select "Passkeys".</li>
      </ol>
      <p>There you can add or remove a passkey.</p>
      <h2 class="h3">Does Moravel store my passkey?</h2>
      <p>
        No. Your passkey is encrypted and lives on your device. It's neither stored nor shared by
        the app, other parties or cloud services.
      </p>
      <h2 class="h3">What are biometrics?</h2>
      <p>
        Biometrics are the face or fingerprint recognition that you've set up on your device. The
        app uses them to verify that it's you.
      </p>
      <h2 class="h3">What happens to my passkey when I turn on biometrics?</h2>
      <p>
        Biometrics becomes your primary login. Your passkey is the back-up, used only when
        biometrics fails. Turn biometrics off to make passkeys your primary login again.
      </p>
      <p>
        <zt-link-external [linkHref]="faqLink">Learn more about your login</zt-link-external>
      </p>
    </zt-page>
  `,
  styles: `
    h2 {
      margin-top: var(--zt-space-6);
    }

    p,
    ul,
    ol {
      margin-top: var(--zt-space-2);
    }

    ul,
    ol {
      padding-inline-start: var(--zt-space-6);
    }

    p:last-child {
      margin-top: var(--zt-space-6);
    }
  `,
})
export class PasskeyAndBiometricsInfoPage {
  /**
   * The key comes from PageKey, which other code can import without pulling in this page, so the
   * page can stay a separate chunk that loads when it is opened.
   */
  static readonly modalName = PageKey.PasskeyAndBiometricsInfoModal;

  /**
   * Protected rather than private, because the template calls dismiss on it and Angular templates
   * can't reach private members.
   */
  protected readonly modalService = inject(ModalService);

  /**
   * A field, since the template can't read the imported ExternalLink directly. The FAQs link on
   * the security and login page uses the same value, so a change to ExternalLink.faqPasskeys
   * reaches both.
   */
  protected readonly faqLink = ExternalLink.faqPasskeys;
}
