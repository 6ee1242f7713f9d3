/*
 * Sets out the button in its variants, with no state and no click handlers. Full-width buttons
 * come first, including disabled and loading ones, followed by sections for icons, small sizes,
 * circles and a lit background. Buttons inside the flex sections turn isBlock off, while those on
 * the lit background leave it alone.
 */
import { Component } from '@angular/core';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';

/**
 * Flags such as isSecondary are written as bare attributes, but isBlock needs the brackets:
 * without them it would receive the text "false" and not the boolean. The circle buttons hold
 * nothing but an icon, so ariaLabel gives them a name for screen readers. The lit class outranks
 * the section selector, so its display: grid wins over flex.
 */
@Component({
  selector: 'story-button',
  imports: [ButtonComponent, IconComponent],
  template: `
    <zt-button>Send money</zt-button>
    <zt-button isSecondary>OK</zt-button>
    <zt-button isTertiary>Or call us</zt-button>
    <zt-button disabled>Next</zt-button>
    <zt-button isSecondary disabled>Next</zt-button>
    <zt-button loading>Send money</zt-button>
    <zt-button isSecondary loading>Send money</zt-button>
    <section>
      <zt-button [isBlock]="false" iconLeft>
        <zt-icon iconName="dollar" />
        Send money
      </zt-button>
      <zt-button [isBlock]="false" isSecondary iconRight>
        Share
        <zt-icon iconName="share" />
      </zt-button>
    </section>
    <section>
      <zt-button [isBlock]="false" isSmall>Pay</zt-button>
      <zt-button [isBlock]="false" isSmall isSecondary iconLeft>
        <zt-icon iconName="edit" />
        Edit description
      </zt-button>
      <zt-button [isBlock]="false" isSmall isTertiary>Show</zt-button>
    </section>
    <section>
      <zt-button [isBlock]="false" isCircle ariaLabel="Send money">
        <zt-icon iconName="pay" />
      </zt-button>
      <zt-button [isBlock]="false" isCircle isSecondary ariaLabel="Settings">
        <zt-icon iconName="settings" />
      </zt-button>
      <zt-button [isBlock]="false" isCircle isTransparent ariaLabel="Close">
        <zt-icon iconName="x" />
      </zt-button>
      <zt-button [isBlock]="false" isTransparent iconRight>
        Group by bank
        <zt-icon iconName="chevron-down" />
      </zt-button>
    </section>
    <section class="lit on-lit">
      <zt-button>Sign up</zt-button>
      <zt-button isSecondary>Log in</zt-button>
    </section>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-3);
    }
    section {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-3);
      align-items: center;
    }
    .lit {
      display: grid;
      padding: var(--zt-space-5);
      border-radius: 1.25rem;
      background: var(--zt-lit-surface);
    }
  `,
})
export class ButtonStory {}
