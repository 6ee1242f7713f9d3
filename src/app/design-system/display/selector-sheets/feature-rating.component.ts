/*
 * Puts one question with a row of answers on a sheet and passes the chosen value to a callback.
 * The opener supplies `config` and `resolve` as models; the scale follows from the config. As soon
 * as a config arrives, the question is recorded under its key, whether or not an answer follows.
 * Only `submit` calls the callback, so a sheet closed in another way gives no answer through it.
 */
import { Component, computed, effect, inject, model, untracked } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import {
  type ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { ActionSheetComponent } from '../../foundation/action-sheet/action-sheet.component';
import { ButtonComponent } from '../../foundation/button/button.component';

/**
 * A plain string serves as both label and value; the object form keeps them apart.
 */
type RatingOption = string | { label: string; value: string };

export interface FeatureRatingConfig {
  /** The question. */
  title: string;
  /**
   * Without a type the scale from one to seven is used.
   */
  type?: keyof typeof scales;
  /** Marks the question as asked. */
  analyticsKey: ElementEngagementKey;
}

/**
 * The keys are the permitted values of `type` in the config, so a scale added here can be chosen
 * at once. Of `scaleText` only the first and the last entry are drawn, one at each end of the row.
 */
const scales = {
  OneThroughSeven: {
    options: ['1', '2', '3', '4', '5', '6', '7'] as RatingOption[],
    scaleText: ['Very difficult', 'Very easy'],
  },
};

/** Asks once how the customer got on with something. */
@Component({
  selector: 'zt-feature-rating',
  imports: [ActionSheetComponent, ButtonComponent],
  template: `
    <zt-action-sheet-v2 [title]="config()?.title">
      <div class="row">
        @for (option of scale()?.options; track $index) {
          <zt-button isTertiary (buttonClick)="submit(getOptionValue(option))">
            {{ getOptionLabel(option) }}
          </zt-button>
        }
      </div>
      @if (scale()?.scaleText; as texts) {
        <p class="row">
          <span>{{ texts[0] }}</span>
          <span>{{ texts.at(-1) }}</span>
        </p>
      }
    </zt-action-sheet-v2>
  `,
  styles: `
    :host {
      display: contents;
    }
    .row {
      display: flex;
      justify-content: space-between;
    }
    zt-button {
      flex: 1;
    }
    p {
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }
  `,
})
export class FeatureRatingComponent {
  static readonly modalName = 'FeatureRating';

  private readonly modalService = inject(ModalService);
  private readonly elementEngagementService = inject(ElementEngagementService);

  readonly config = model<FeatureRatingConfig>();
  readonly resolve = model<(value: string) => void>();

  /**
   * Undefined until there is a config; the sheet then has neither answers nor scale texts.
   */
  protected readonly scale = computed(() => {
    const config = this.config();
    return config && scales[config.type ?? 'OneThroughSeven'];
  });

  /**
   * Runs again when the config changes. The write is untracked so that signals read inside the
   * service do not become triggers of this effect.
   */
  constructor() {
    effect(() => {
      const config = this.config();
      if (config) {
        untracked(() =>
          this.elementEngagementService.setElementEngagementValue(config.analyticsKey, false),
        );
      }
    });
  }

  /**
   * The callback gets the answer before the dismissal begins. Without a callback the sheet just
   * closes.
   */
  protected submit(value: string): void {
    this.resolve()?.(value);
    void this.modalService.dismiss();
  }

  protected getOptionLabel(option: RatingOption): string {
    return typeof option === 'string' ? option : option.label;
  }

  protected getOptionValue(option: RatingOption): string {
    return typeof option === 'string' ? option : option.value;
  }
}
