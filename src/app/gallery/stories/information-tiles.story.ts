/*
 * Sets out tiles that inform: bills, products, notices, accounts, an empty state, an error with a
 * retry, a timeline and the details of a transaction. Short texts stand in the template, while
 * lists come from three fields of the class. Those fields are plain data read once by the
 * bindings; no event is handled, so the retry tile does nothing further here.
 */
import { Component } from '@angular/core';
import { addDays } from 'date-fns';
import { AbbreviationComponent } from '../../design-system/display/abbreviation/abbreviation.component';
import { AdvancedTileComponent } from '../../design-system/display/advanced-tile/advanced-tile.component';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { EmptyTileComponent } from '../../design-system/display/empty-tile/empty-tile.component';
import { InfoTileWithBadgeComponent } from '../../design-system/display/info-tile/info-tile-with-badge.component';
import { InfoTileComponent } from '../../design-system/display/info-tile/info-tile.component';
import { BillTileComponent } from '../../design-system/display/product-tile/bill-tile.component';
import { ProductTileComponent } from '../../design-system/display/product-tile/product-tile.component';
import { TimelineComponent } from '../../design-system/display/timeline/timeline.component';
import { TransactionTilesComponent } from '../../design-system/display/transaction-tiles/transaction-tiles.component';

/**
 * The bold tags in the descriptions stand inside attributes, so Angular passes them on as text and
 * leaves it to the tile to render them. The bill tiles have flex: none to keep their width, so the
 * row scrolls sideways when they do not fit.
 */
@Component({
  selector: 'story-information-tiles',
  imports: [
    AbbreviationComponent,
    AdvancedTileComponent,
    AlertTileComponent,
    BillTileComponent,
    EmptyTileComponent,
    InfoTileComponent,
    InfoTileWithBadgeComponent,
    ProductTileComponent,
    TimelineComponent,
    TransactionTilesComponent,
  ],
  template: `
    <section>
      @for (bill of bills; track bill.name) {
        <zt-bill-tile [bill]="bill" />
      }
    </section>
    <zt-product-tile
      isHorizontal
      imagePath="celebrate"
      title="Win a weekend away"
      description="Use your card <b>five times</b> this month."
      [additionalOptions]="['beta']"
    />
    <zt-info-tile
      icon="info"
      header="Good to know"
      text="Transfers between <b>your accounts</b> are instant."
      subText="At any time of the day"
    />
    <zt-info-tile-with-badge
      header="Everyday Spend"
      subtext="BSB 670-864"
      subtext2="Acc 1234 5678"
      linkText="Turn off"
      [badgeProperties]="{ label: 'Data sharing enabled' }"
    />
    <div class="zt-envelope--featured">
      <zt-advanced-tile title="E-mail" text="ruby.ellis@post.example" />
      <zt-advanced-tile title="Being saved" text="Ruby" isLoading />
    </div>
    <zt-empty-tile image="scheduledPayments">You don't have any payments scheduled</zt-empty-tile>
    <zt-alert-tile
      retryable
      title="We couldn't load your bills"
      description="Check your connection."
    />
    <p>
      <zt-abbreviation abbreviation="BSB" titleForAbbreviation="BSB Number" />
      670-864
    </p>
    <zt-timeline heading="Past payments" [timeline]="timeline" />
    <zt-transaction-tiles [options]="details" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-4);
    }
    section {
      display: flex;
      gap: var(--zt-space-2);
      overflow-x: auto;
    }
    zt-bill-tile {
      flex: none;
    }
  `,
})
export class InformationTilesStory {
  /**
   * The dates are counted from the day the component is created, so the tiles keep showing a bill
   * due tomorrow, one in four days and one a day overdue. Created on 10 March, they fall on 11, 14
   * and 9 March. Names serve as keys of the loop and must differ.
   */
  protected readonly bills = [
    { name: 'Electricity and gas', amount: 184.2, nextDate: addDays(new Date(), 1) },
    { name: 'Gym', amount: 39.9, nextDate: addDays(new Date(), 4) },
    { name: 'Mobile', amount: 45, nextDate: addDays(new Date(), -1), merchantUrl: '/assets/x.png' },
  ];
  /**
   * The yearly sum is typed in, not worked out: two payments of $39.90 make the $79.80 of 2025.
   * Change it along with the items. The 2024 group has no sum, which shows the heading without
   * one.
   */
  protected readonly timeline = [
    {
      title: '2025',
      description: '$79.80',
      timelineItems: [
        { title: 'Mon 3 Mar', description: '$39.90' },
        { title: 'Mon 3 Feb', description: '$39.90' },
      ],
    },
    { title: '2024', timelineItems: [{ title: 'Tue 3 Dec', description: '$39.90' }] },
  ];
  /**
   * Each entry fills different properties: an account with its number, a card with a logo, a
   * category with a second line, and a callout without a logo. The account puts its name in
   * accountDescription where the others use description.
   */
  protected readonly details = [
    { title: 'from', accountDescription: 'Everyday Spend', formattedAccountNumber: '1234 5678' },
    { title: 'card', description: '•••• 1234', logoName: 'visa' },
    {
      title: 'Category',
      description: 'Cafes & coffee',
      subText: 'Food & drink',
      logoName: 'coffee',
    },
    {
      title: 'Not the right category?',
      description: "Soon, you'll be able to change it.",
      isCalloutTile: true,
    },
  ];
}
