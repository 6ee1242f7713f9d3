import { Component, computed, inject, model, OnInit, output, signal } from '@angular/core';
import { ModalPage, ModalService } from '../../../core/overlays/modal.service';
import { BaseFormControl, Settings } from '../base-form-control/base-form-control';
import { searchFieldTemplate, SearchFieldViewComponent } from './search-field-view.component';

/**
 * A value that is found on a search page of its own. The control holds the whole record that the page
 * closes with. A ready-made field presets the page and the record's field that is shown: see
 * AddressComponent.
 */
@Component({
  selector: 'zt-search-field',
  imports: [SearchFieldViewComponent],
  template: searchFieldTemplate,
})
export class SearchFieldComponent extends BaseFormControl implements OnInit {
  private readonly modalService = inject(ModalService);

  /** Shown while nothing is chosen. */
  readonly text = model('Click to search...');
  readonly promptText = model('Add');
  /** For the search page, which receives it beside the present value as `data`. */
  readonly config = model<object>({});

  /** The page searches by itself: the field has none of its own. */
  readonly searchStarted = output<void>();

  readonly modalPage = signal<ModalPage | undefined>(undefined);
  readonly controlValueProp = signal('');

  readonly controlValueDisplay = computed<string>(
    () => this.value()?.[this.controlValueProp()] ?? '',
  );

  constructor() {
    super();
    this.preset({ id: 'search' });
  }

  override ngOnInit(): void {
    const name = this.labelForError() || this.label()?.toLowerCase();
    const required = `${this.promptText()} your ${name}`;
    this.requiredErrorLabel = required;
    // An optional value can be incomplete, which has the same text.
    this.errorMessages.update((texts) => ({ required, ...texts }));
    super.ngOnInit();
  }

  resetValue(): void {
    this.control()!.reset();
  }

  search(): void {
    const modalComponent = this.modalPage();
    if (!modalComponent) {
      this.searchStarted.emit();
      return;
    }
    void this.modalService.show<object>({
      modalComponent,
      data: { config: this.config(), data: this.value() },
      willDismiss: (result) => this.take(result),
    });
  }

  protected override preset(settings: Settings<SearchFieldComponent>): void {
    super.preset(settings);
  }

  private take(result: object = {}): void {
    if (Object.keys(result).length && !('systemBackButton' in result)) {
      this.control()!.setValue(result);
    }
  }
}
