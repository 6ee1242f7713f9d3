/*
 * Feeds the options list with several sets of rows, so that its icons, switches, loading rows,
 * badges and info boxes can be seen together. Two sets are fixed arrays, and one is written into
 * the template for a list that can't be clicked. The card set is a signal: choosing a row emits
 * the option, toggle writes a new array, and the list gets it back as its input.
 */
import { Component, signal } from '@angular/core';
import { AccountIconComponent } from '../../design-system/display/account-icon/account-icon.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../design-system/display/list-options/list-options.component';

@Component({
  selector: 'story-list-options',
  imports: [AccountIconComponent, ListOptionsComponent],
  template: `
    <zt-list-options [listOptions]="logIn" />
    <zt-list-options [listOptions]="card()" (optionSelected)="toggle($event)" />
    <zt-list-options [listOptions]="services" />
    <zt-list-options [isClickable]="false" [listOptions]="[{ id: 1, text: 'Only to read' }]" />
    <zt-account-icon [account]="{ bankId: 1, type: 'TRANSACTION' }" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-6);
    }
  `,
})
export class ListOptionsStory {
  protected readonly logIn: ListOption[] = [
    { id: 'key', text: 'Online banking password', icon: 'key', bigIconWithBg: true },
    { id: 'card', text: 'Use debit card', icon: 'card', bigIconWithBg: true },
  ];
  /**
   * A signal, unlike the other two sets, because toggle changes it.
   */
  protected readonly card = signal<ListOption[]>([
    { id: 'reveal', text: 'Reveal card details', textRight: 'Show', hideIconRight: true },
    { id: 'lock', text: 'Lock card', isSwitchButton: true, switchChecked: false },
    { id: 'saving', text: 'Overseas payments', isSwitchButton: true, isLoading: true },
    { id: 'usage', text: 'Control card usage', textRight: '2 active' },
    { id: 'replace', text: 'Replace card', subText: 'Lost, stolen, or damaged' },
    { id: 'pin', text: 'Change card PIN', isLoading: true },
    {
      id: 'travel',
      text: 'Travelling overseas',
      infoBoxType: 'warning',
      infoBoxMessage: 'Your notice ends today.',
    },
  ]);
  /**
   * The first sub text has fifteen words against a limit of 9, so the limit comes into play. The
   * other rows vary the images, the second text and the link.
   */
  protected readonly services: ListOption[] = [
    {
      id: 1,
      text: 'A service with a long name that needs a second line',
      subText: 'You share <b>3 accounts</b> with it until the end of the year, and your name',
      subTextWordLimit: 9,
      subTextIconLeftName: 'link',
      icon: 'data-sharing',
      bigIcon: true,
      badgeOptions: { label: 'Active', isCapitalized: false },
    },
    { id: 2, text: 'Invite a friend', postfixImage: 'referFriend', hideIconRight: true },
    { id: 3, text: 'PayID', prefixImage: 'payIdIcon', textTwo: 'ruby@example.com' },
    { id: 4, text: 'Statements', icon: 'document', url: '/', iconRight: 'external-link' },
  ];

  protected toggle({ id }: ListOption): void {
    // A new array is needed, as a signal compares by reference and would not report a change made
    // in place. Rows are matched by id, so ids must be unique: for 'lock', switchChecked goes from
    // false to true and then back, while the other rows keep their objects.
    this.card.update((options) =>
      options.map((option) =>
        option.id === id ? { ...option, switchChecked: !option.switchChecked } : option,
      ),
    );
  }
}
