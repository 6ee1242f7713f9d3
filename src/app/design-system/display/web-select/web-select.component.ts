/*
 * Joins a form control, a dropdown and its options. The value of the control decides what is
 * selected: `selectedOption` looks it up and `selectOption` writes it. The key manager holds the
 * active option apart from that, and its changes are read out while the list is open. `onKeyDown`
 * sends keys to opening, choosing, moving or closing. Closing goes through `hideDropdown`, which
 * also marks a control that was left empty.
 */
import { ActiveDescendantKeyManager, LiveAnnouncer } from '@angular/cdk/a11y';
import {
  Component,
  computed,
  contentChildren,
  effect,
  ElementRef,
  forwardRef,
  inject,
  Injector,
  input,
  OnInit,
  untracked,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IconComponent } from '../../foundation/icon/icon.component';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';
import { WebDropdownComponent } from './web-dropdown.component';
import { OPTION_OWNER, OptionOwner, WebOptionComponent } from './web-option.component';

/**
 * These open a closed list. In an open one, Enter and the space bar take the active option and the
 * arrows move.
 */
const openingKeys = ['Enter', ' ', 'ArrowDown', 'ArrowUp'];

/**
 * A drop-down list for wide screens and keyboards, with a `web-option` for each choice. On the phone
 * `zt-select` is easier to hit. A value that no option has shows the placeholder and stays.
 */
@Component({
  selector: 'web-select',
  imports: [ErrorMessageComponent, IconComponent, WebDropdownComponent],
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: OPTION_OWNER, useExisting: forwardRef(() => WebSelectComponent) }],
  templateUrl: './web-select.component.html',
  styleUrl: './web-select.component.scss',
})
export class WebSelectComponent extends BaseFormControl implements OnInit, OptionOwner {
  private readonly announcer = inject(LiveAnnouncer);

  readonly placeholder = input('Select...');
  readonly showLabel = input(true);
  readonly displayErrors = input(true);

  protected readonly options = contentChildren(WebOptionComponent);
  protected readonly dropdown = viewChild.required(WebDropdownComponent);
  private readonly button = viewChild.required<ElementRef<HTMLButtonElement>>('button');

  /**
   * Matches by `===`, so 1 and '1' differ, and the first of several equal options wins. An empty
   * value selects nothing, even if an option carries it.
   */
  readonly selectedOption = computed(() =>
    isEmpty(this.value())
      ? undefined
      : this.options().find((option) => option.value() === this.value()),
  );
  protected readonly selectId = computed(() => `select-${this.id()}`);
  protected readonly optionalText = computed(() =>
    !this.required() && this.displayOptional() ? this.optionalLabel() : '',
  );

  /**
   * Moves in both directions, with a wrap from the last option to the first. The predicate
   * replaces the default one, which would skip disabled items, so no option is passed over.
   */
  private readonly keyManager = new ActiveDescendantKeyManager(this.options, inject(Injector))
    .withWrap()
    .withVerticalOrientation()
    .withHorizontalOrientation('ltr')
    .skipPredicate(() => false);
  private presetApplied = false;

  constructor() {
    super();
    this.keyManager.change.pipe(takeUntilDestroyed()).subscribe(() => this.announceActiveOption());
    effect(() => {
      if (this.options().length) {
        // Untracked, so that a new list of options can start this again but a change of the value
        // cannot.
        untracked(() => this.applyDefaultValue());
      }
    });
  }

  showDropdown(): void {
    // Comes first, because `announceActiveOption` stays silent while the list is closed.
    this.dropdown().show();
    const selected = this.selectedOption();
    // Making the same option active again emits no change, so it has to be announced here. In the
    // other branch the key manager's `change` leads to the announcement.
    if (selected && selected === this.keyManager.activeItem) {
      this.announceActiveOption();
    } else if (selected) {
      this.keyManager.setActiveItem(selected);
    }
  }

  hideDropdown(returnFocus: boolean): void {
    this.announcer.clear();
    this.dropdown().hide();
    if (returnFocus) {
      this.button().nativeElement.focus();
    }
    // Marks the control as if the user had edited and left it, so that its error can show although
    // nothing was picked.
    if (isEmpty(this.value())) {
      this.control()!.markAsDirty();
      this.control()!.markAsTouched();
    }
  }

  selectOption(option: WebOptionComponent): void {
    // The value has to be set before `hideDropdown`, which checks whether the control is still
    // empty.
    this.control()!.setValue(option.value());
    this.keyManager.setActiveItem(option);
    this.hideDropdown(true);
  }

  /** What is handled here brings no click with it. */
  protected onKeyDown(event: KeyboardEvent): void {
    const isOpen = this.dropdown().showing();
    const { key } = event;
    // With an open list that has no options, these keys are swallowed and do nothing more.
    if (openingKeys.includes(key) && (!isOpen || !this.options().length)) {
      event.preventDefault();
      if (!isOpen) {
        this.showDropdown();
      }
    } else if (key === 'Enter' || key === ' ') {
      event.preventDefault();
      const active = this.keyManager.activeItem;
      if (active) {
        this.selectOption(active);
      } else {
        this.hideDropdown(true);
      }
    } else if (key === 'Escape' && isOpen) {
      event.stopPropagation(); // a modal around it stays
      this.hideDropdown(true);
    } else if (key === 'Tab' && isOpen) {
      // Neither prevented nor followed by a return of focus, so Tab moves on from where it is.
      this.hideDropdown(false);
    } else if (key.startsWith('Page') && isOpen) {
      // Keeps the page from scrolling behind the open list.
      event.preventDefault();
    } else if (key.startsWith('Arrow')) {
      this.keyManager.onKeydown(event);
    }
  }

  private announceActiveOption(): void {
    const option = this.keyManager.activeItem;
    if (option && this.dropdown().showing()) {
      const state = option.selected() ? ' Selected' : '';
      void this.announcer.announce(option.text() + state, 'polite');
    }
  }

  /** Once, and only into an empty control. */
  private applyDefaultValue(): void {
    // The preset counts only if an option has exactly this value; undefined, for instance, needs
    // an option without a value.
    const preset = this.defaultValue();
    if (
      !this.presetApplied &&
      isEmpty(this.value()) &&
      this.options().some((option) => option.value() === preset)
    ) {
      this.control()!.setValue(preset);
    }
    // Spent on the first run with options, even if nothing was set, so a field that is emptied
    // later stays empty.
    this.presetApplied = true;
  }
}

/**
 * 0 and false count as values.
 */
function isEmpty(value: unknown): boolean {
  return value === null || value === undefined || value === '';
}
