import {
  booleanAttribute,
  Component,
  computed,
  contentChildren,
  forwardRef,
  inject,
  InjectionToken,
  input,
  linkedSignal,
  output,
  Signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';

/** How a tab finds the bar that it belongs to. */
export const TABS_COMPONENT = new InjectionToken<TabsComponent>('TABS_COMPONENT');

/** One panel of `zt-tabs`. Its content is in the page only while it is selected. */
@Component({
  selector: 'zt-tab',
  template: `
    @if (shown()) {
      <div class="zt-tab" role="tabpanel" [attr.aria-label]="label()"><ng-content /></div>
    }
  `,
})
export class TabComponent {
  private readonly bar = inject(TABS_COMPONENT, { optional: true });

  readonly label = input('');
  /** The value of the query parameter `activeTabKey` that opens this tab. */
  readonly key = input<string>();
  /** Selects the tab each time it turns true; a press on another tab still leaves it. */
  readonly active = input(false, { transform: booleanAttribute });

  readonly shown: Signal<boolean> = computed(() =>
    this.bar ? this.bar.selected() === this : this.active(),
  );
}

/** A bar of tabs. The address decides which one is open, then the tabs' `active`, then the order. */
@Component({
  selector: 'zt-tabs',
  providers: [{ provide: TABS_COMPONENT, useExisting: forwardRef(() => TabsComponent) }],
  template: `
    <ul class="zt-tabs" role="tablist">
      @for (tab of tabs(); track tab) {
        <li
          class="zt-tabs__item"
          role="presentation"
          [class.zt-tabs__item--active]="tab === selected()"
        >
          <button
            type="button"
            role="tab"
            class="zt-tabs__button"
            zt-tap-state
            [attr.aria-selected]="tab === selected()"
            (click)="press(tab)"
          >
            {{ tab.label() }}
          </button>
        </li>
      }
    </ul>
    <ng-content />
  `,
  styles: `
    .zt-tabs {
      display: flex;
      flex-wrap: wrap;
      margin: 0 0 var(--zt-space-5);
      padding: 2px;
      border-radius: 24px;
      background: var(--zt-foreground-sunken);
      list-style: none;
    }

    .zt-tabs__item {
      display: flex;
      flex: 1;
    }

    .zt-tabs__button {
      flex: 1;
      min-height: 44px;
      padding: var(--zt-space-1) var(--zt-space-2);
      border: 0;
      border-radius: 24px;
      background: none;
      color: var(--zt-text-primary);
      font: 600 0.9375rem/1.3 var(--zt-font-family);
      cursor: pointer;
      transition: background-color var(--zt-duration-quick);
    }

    .zt-tabs__item--active .zt-tabs__button {
      background: var(--zt-toggle-color);
      color: var(--zt-text-inverted);
    }
  `,
})
export class TabsComponent {
  protected readonly tabs = contentChildren(TabComponent);
  private readonly activeTabKey = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(map((params) => params.get('activeTabKey'))),
  );

  readonly tabChange = output<TabComponent>();

  /** Follows the address and the tabs' own wishes; between their changes the last press stands. */
  readonly selected = linkedSignal<Wishes, TabComponent | undefined>({
    source: () => {
      const tabs = this.tabs();
      const key = this.activeTabKey();
      return {
        tabs,
        active: tabs.filter((tab) => tab.active()),
        // Tabs of a list are there before their keys.
        named: tabs.find((tab) => key && tab.key() === key),
      };
    },
    computation: ({ tabs, active, named }, previous) => {
      const current = tabs.find((tab) => tab === previous?.value);
      const newlyNamed = !current || named !== previous?.source.named ? named : undefined;
      const newlyActive = active.find((tab) => !previous?.source.active.includes(tab));
      return newlyNamed ?? newlyActive ?? current ?? tabs.at(0);
    },
  });

  protected press(tab: TabComponent): void {
    if (tab !== this.selected()) {
      this.selected.set(tab);
      this.tabChange.emit(tab);
    }
  }
}

interface Wishes {
  tabs: readonly TabComponent[];
  active: TabComponent[];
  /** By the address. */
  named: TabComponent | undefined;
}
