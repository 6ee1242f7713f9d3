import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  model,
  output,
  viewChild,
} from '@angular/core';
import { keyboardScrollHelpers } from '../../../core/helpers/keyboard-scroll-helpers';
import { ModalService } from '../../../core/overlays/modal.service';
import { IconComponent } from '../icon/icon.component';
import {
  ActionSheetButtonRole,
  ActionSheetItem,
  ActionSheetOptionsConfig,
} from './action-sheet-data';

/** The options in a sheet. A choice changes `config`, never the record that was bound to it. */
@Component({
  selector: 'zt-action-sheet-options',
  imports: [IconComponent],
  templateUrl: './action-sheet-options.component.html',
  styleUrl: './action-sheet-options.component.scss',
})
export class ActionSheetOptionsComponent {
  private readonly modalService = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);

  readonly config = model.required<ActionSheetOptionsConfig>();
  readonly optionHasChanged = output<void>();

  private readonly legend = viewChild<ElementRef<HTMLElement>>('legend');

  protected readonly mode = computed(() => {
    const { multiSelect, singleSelect } = this.config();
    return multiSelect ? 'multi' : singleSelect ? 'single' : 'plain';
  });
  protected readonly items = computed(() => {
    const { items = [], selectedValue } = this.config();
    return items.filter((item) => selectedValue !== null || item.value || item.forceDisplay);
  });
  protected readonly hasTextRight = computed(() => this.items().some((item) => item.textRight));

  constructor() {
    // So that a screen reader begins with what the options are for.
    afterNextRender(() => setTimeout(() => this.legend()?.nativeElement.focus()));
  }

  protected checked(item: ActionSheetItem): boolean {
    return this.mode() === 'plain'
      ? item.value === this.config().selectedValue
      : item.checked === true;
  }

  protected async selectOption(tapped: ActionSheetItem, tap: Event): Promise<void> {
    const mode = this.mode();
    if (mode === 'plain') {
      tap.preventDefault(); // the selected value marks the option, not the tap
      const result = { buttonClicked: ActionSheetButtonRole.select, item: tapped };
      tapped.handler?.(result);
      if (!tapped.doNotDismiss) {
        keyboardScrollHelpers.removeCssAttributeToEnableScroll();
        await this.modalService.dismiss(result);
      }
    } else {
      const item = { ...tapped, checked: mode === 'single' || !tapped.checked };
      const others = (other: ActionSheetItem) =>
        mode === 'single' ? { ...other, checked: false } : other;
      this.config.update((config) => ({
        ...config,
        items: config.items?.map((other) => (other === tapped ? item : others(other))),
      }));
      item.handler?.({ buttonClicked: ActionSheetButtonRole.select, item });
    }
    if (!this.destroyRef.destroyed) {
      this.optionHasChanged.emit();
    }
  }

  /** Browsers ignore the space bar on a radio button that is on. */
  protected pickAgain(item: ActionSheetItem, key: Event): void {
    if (this.mode() === 'plain' && this.checked(item)) {
      void this.selectOption(item, key);
    }
  }

  /** Arrow keys pick a radio button, which would close a plain list: there they only move the focus. */
  protected moveFocus(key: Event, step: number): void {
    if (this.mode() === 'plain') {
      key.preventDefault();
      const input = key.target as HTMLElement;
      const inputs = [...input.closest('fieldset')!.querySelectorAll('input:enabled')];
      const next = inputs.at((inputs.indexOf(input) + step) % inputs.length);
      (next as HTMLElement).focus();
    }
  }
}
