/*
 * Lists the variants of the link one below the other, next to an external link and a text button
 * that sits inside a running sentence. It holds no state and binds no outputs, as all settings are
 * fixed in the template.
 */
import { Component } from '@angular/core';
import { TextButtonComponent } from '../../design-system/foundation/button/text-button.component';
import { LinkExternalComponent } from '../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../design-system/foundation/links/link.component';

/**
 * The div rule only reaches the div around the block link, since Angular scopes these styles to
 * elements of this template and not to those inside zt-link.
 */
@Component({
  selector: 'story-link',
  imports: [LinkComponent, LinkExternalComponent, TextButtonComponent],
  template: `
    <zt-link>Set up PayID</zt-link>
    <zt-link [hasIcon]="false">Or call us</zt-link>
    <zt-link iconLeft iconName="phone-call">Call us</zt-link>
    <zt-link altColour>See how it works</zt-link>
    <zt-link linkHref="https://example.com" linkTarget="_blank">Terms and conditions</zt-link>
    <zt-link-external linkHref="https://www.moravel.example">Fees and limits</zt-link-external>
    <p class="payment-sentence">
      Sending
      <zt-text-button>$250.00</zt-text-button>
      to Amara Osei
    </p>
    <div><zt-link isBlock>View 3 scheduled payments</zt-link></div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-5);
    }
    div {
      padding: 0 var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
    }
  `,
})
export class LinkStory {}
