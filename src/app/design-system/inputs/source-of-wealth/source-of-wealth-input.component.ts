import { Component, computed, inject, input, OnInit, ViewEncapsulation } from '@angular/core';
import type { Country } from '../../../core/content/country-table';
import { ModalService } from '../../../core/overlays/modal.service';
import type {
  AnswerOption,
  SourceOfWealthEntry,
} from '../../../data/reference-data/reference-data';
import { choose } from '../../display/control-state';
import {
  ActionSheetButtonRole,
  ActionSheetItem,
} from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';
import { BaseFormControl } from '../base-form-control/base-form-control';
import { AddButtonComponent } from '../countries/add-button.component';
import { CountryListPage } from '../countries/country-list.page';
import { FieldErrorComponent } from '../error-message/field-error.component';

/** The countries that the customer's wealth comes from, each with its sources: `SourceOfWealthEntry[]`. */
@Component({
  selector: 'mb-source-of-wealth-input',
  encapsulation: ViewEncapsulation.None,
  imports: [AddButtonComponent, FieldErrorComponent],
  template: `
    <div class="zt-select mb-source-of-wealth">
      <div class="zt-select__label">
        <span [id]="elementId() + '-label'">{{ label() }}</span>
        &ngsp;
        @if (!required() && displayOptional()) {
          <span class="zt-select__hint">(optional)</span>
        }
        @if (subLabel()) {
          <div class="zt-select__sub-label" [innerHTML]="subLabel()"></div>
        }
      </div>
      <zt-add-button
        text="Country"
        [invalid]="isInvalid()"
        [nameInErrors]="nameInErrors()"
        [describedBy]="elementId() + '-label ' + hashId + '-error'"
        [automationId]="elementId() + '-add'"
        (add)="clickAddButton($event)"
      />
      <zt-field-error [field]="this" />
      @if (entries().length) {
        <ul class="zt-select__multiple-value-wrapper">
          @for (entry of entries(); track entry.country.code; let i = $index) {
            <li [attr.zt-automation-id]="id() + '-value'">
              <button
                type="button"
                class="zt-select__value-wrapper"
                [attr.zt-automation-id]="elementId() + '-remove'"
                (click)="clickRemoveButton(i)"
              >
                <span>
                  {{ entry.country.name }}
                  @for (source of entry.sources; track source.value) {
                    <span class="zt-select__value-detail">{{ source.text }}</span>
                  }
                </span>
                <span class="zt-select__cta">Remove</span>
              </button>
            </li>
          }
        </ul>
      }
    </div>
  `,
  styleUrl: '../select/select-view.component.scss',
})
export class SourceOfWealthInputComponent extends BaseFormControl implements OnInit {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly modalService = inject(ModalService);

  /** What is offered for each country. */
  readonly sourceList = input<readonly AnswerOption[]>([]);

  protected readonly entries = computed<readonly SourceOfWealthEntry[]>(() => this.value() ?? []);
  protected readonly elementId = computed(() => `source-of-wealth-input-${this.id()}`);

  constructor() {
    super();
    this.preset({ id: 'sourceOfWealth', labelForError: 'source of wealth' });
  }

  clickAddButton(event: Event): void {
    void this.modalService.show<Partial<Country>>({
      modalComponent: CountryListPage,
      event,
      data: {
        removeSelected: true,
        selectedCountriesArr: this.entries().map(({ country }) => ({
          label: country.name,
          value: country.code,
        })),
        title: 'What country does your wealth come from?',
      },
      didDismiss: ({ code, name } = {}) => {
        if (code && name) {
          this.askForSources({ code, name }, event);
        }
      },
    });
  }

  clickRemoveButton(index: number): void {
    choose(this.control(), this.entries().toSpliced(index, 1));
  }

  private askForSources(country: Country, event: Event): void {
    // The sheet ticks these records.
    const items: ActionSheetItem[] = this.sourceList().map((source) => ({ ...source }));
    void this.actionSheetService.create(
      {
        actionSheetId: this.elementId(),
        hashId: this.hashId,
        items,
        multiSelect: true,
        title: 'What category best describes this wealth?',
        subTitles: ['Select multiple if it applies to you'],
        submitTitle: 'Save',
      },
      {
        event,
        willDismiss: ({ buttonClicked } = {}) => {
          if (buttonClicked === ActionSheetButtonRole.apply) {
            const sources = items
              .filter(({ checked }) => checked)
              .map(({ text, value }) => ({ text, value: value! }));
            choose(this.control(), [...this.entries(), { country, sources }]);
          }
        },
      },
      false,
    );
  }
}
