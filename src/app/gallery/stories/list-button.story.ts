/*
 * Shows the list button with its extras one at a time: icon, second line, copy at the side, badge,
 * selected, disabled and large. The rows stand in one section that gives them a shared background,
 * while the info and warning variants stand outside it.
 */
import { Component } from '@angular/core';
import { ListButtonComponent } from '../../design-system/display/list-button/list-button.component';

/**
 * The icon and the sub text are each given in two ways, as inputs and as templates named #iconLeft
 * and #subText. An ng-template renders nothing by itself, so its content appears only where the
 * button puts it.
 */
@Component({
  selector: 'story-list-button',
  imports: [ListButtonComponent],
  template: `
    <section>
      <zt-list-button>View 3 scheduled payments</zt-list-button>
      <zt-list-button iconLeft iconName="calendar-time">View scheduled payments</zt-list-button>
      <zt-list-button>
        <ng-template #iconLeft>
          <i class="zt-ico zt-ico-calendar-time" aria-hidden="true"></i>
        </ng-template>
        A projected icon, and a name that is so long that it has to go on in a second line
        <ng-template #subText>Acc 1234 5678</ng-template>
      </zt-list-button>
      <zt-list-button subText="Lost, stolen, or damaged">Replace card</zt-list-button>
      <zt-list-button secondaryCopy="2 active">Control card usage</zt-list-button>
      <zt-list-button [notificationBadge]="3">To do</zt-list-button>
      <zt-list-button badgeLabel="New" badgeTheme="orange">Bill planner</zt-list-button>
      <zt-list-button selected iconName="check">Chosen</zt-list-button>
      <zt-list-button disabled>Not available</zt-list-button>
      <zt-list-button isLarge [showIcon]="false">Large, without icon</zt-list-button>
    </section>
    <zt-list-button variant="info" secondaryCopy="Change">Next payment 3 Mar</zt-list-button>
    <zt-list-button variant="warning" secondaryCopy="Reschedule">Payment failed</zt-list-button>
  `,
  styles: `
    section {
      margin-bottom: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
    }
    zt-list-button {
      border-radius: var(--zt-radius-tile);
    }
  `,
})
export class ListButtonStory {}
