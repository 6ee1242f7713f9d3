/*
 * Collects the info box in its types inside a group, one box per item, and then shows two further
 * groups for the heading and the spacing. Everything is fixed in the template, so the class is
 * empty.
 */
import { Component } from '@angular/core';
import { GroupComponent } from '../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../design-system/display/info-box/info-box.component';
import { ItemComponent } from '../../design-system/display/item/item.component';

/**
 * The first and the last box pass no type and so show what the component does by default. The
 * error box projects a link in place of a message input. The last group has no heading, so its
 * lowered position can be compared with the groups above it.
 */
@Component({
  selector: 'story-notice',
  imports: [GroupComponent, InfoBoxComponent, ItemComponent],
  template: `
    <zt-group groupHeading="All kinds">
      <zt-item>
        <zt-info-box title="New payee" message="Payments to a new payee can take a day." />
      </zt-item>
      <zt-item>
        <zt-info-box type="warning" message="Your card expires at the end of this month." />
      </zt-item>
      <zt-item>
        <zt-info-box type="error" title="We couldn't load your statements">
          <a href="#">Try again</a>
        </zt-info-box>
      </zt-item>
      <zt-item>
        <zt-info-box type="default" message="Transfers between your accounts are free." />
      </zt-item>
      <zt-item>
        <zt-info-box type="default-low-priority" message="Sydney time" />
      </zt-item>
      <zt-item>
        <zt-info-box preText="Tip" message="Pull down to refresh." />
      </zt-item>
    </zt-group>
    <zt-group groupHeading="A quiet heading" [headingGrey]="true" [headingSize]="1">
      <p>Groups follow each other at the same distance.</p>
    </zt-group>
    <zt-group [loweredGroup]="true"><p>A group without heading, lowered.</p></zt-group>
  `,
})
export class NoticeStory {}
