/*
 * Ties Ionic's range element to a form control, or shows just a meter and the buffer line when
 * read only. The control is inherited from `BaseFormControl`; `ngOnInit` gives it the default, and
 * each move of the knob writes to it. The knob is placed by `position`, which is computed from the
 * inherited `value`, and the outputs tell the parent about moves and their end.
 */
import {
  booleanAttribute,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  input,
  OnInit,
  output,
} from '@angular/core';
import type { RangeCustomEvent } from '@ionic/angular';
import { defineCustomElement } from '@ionic/core/components/ion-range.js';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';

/** Where the value is now: while it moves (`ztChange`) and when it is let go (`ztSlideEnd`). */
export interface SliderMove {
  event: Event;
  value: number;
}

/**
 * A number on a track. The buffer is a faint line behind it, up to which the value may go; read only,
 * the buffer is all there is.
 */
@Component({
  selector: 'zt-slider',
  // The element itself: its wrapper would bring all of Angular's forms into the start.
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (readonly()) {
      <meter
        class="sr-only"
        zt-automation-id="zt-slider-meter"
        [attr.aria-label]="ariaLabel()"
        [min]="min()"
        [max]="max()"
        [value]="buffer()"
      ></meter>
    } @else {
      <ion-range
        zt-automation-id="zt-slider-p-slider"
        [attr.aria-label]="ariaLabel()"
        [min]="min()"
        [max]="max()"
        [step]="step()"
        [value]="position()"
        [disabled]="isDisabled()"
        (ionInput)="move($event)"
        (ionKnobMoveEnd)="ztSlideEnd.emit({ event: $event, value: position() })"
        (ionBlur)="control()?.markAsTouched()"
      />
    }
    <div class="zt-slider__buffer" [class.zt-slider__buffer--readonly]="readonly()">
      <div
        class="zt-slider__buffer-line"
        zt-automation-id="zt-slider-buffer-line"
        [style.width.%]="buffer()"
      ></div>
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      align-items: center;
      min-height: 44px;
    }

    ion-range,
    .zt-slider__buffer {
      grid-area: 1 / 1;
    }

    ion-range {
      --bar-background: transparent;
      --bar-background-active: var(--zt-accent);
      --bar-border-radius: 4px;
      --bar-height: 8px;
      --knob-size: 32px;
      --knob-background: var(--zt-color-neutral-0);
      --knob-box-shadow: 0 1px 6px rgb(0 0 0 / 35%);

      padding: 0;
    }

    .zt-slider__buffer {
      height: 8px;
      border-radius: 4px;
      background: var(--zt-bar-track);
      overflow: hidden;
    }

    .zt-slider__buffer-line {
      height: 100%;
      background: var(--zt-accent);
      opacity: 0.2;
      transition: width var(--zt-duration-press);
    }

    .zt-slider__buffer--readonly .zt-slider__buffer-line {
      opacity: 1;
    }
  `,
})
export class SliderComponent extends BaseFormControl implements OnInit {
  readonly min = input(0);
  readonly max = input(100);
  readonly step = input(1);
  readonly readonly = input(false, { transform: booleanAttribute });
  /** Percent of the track. */
  readonly buffer = input(0);
  readonly ariaLabel = input<string>();

  readonly ztChange = output<SliderMove>();
  /**
   * Carries `position()`, not the value inside the event.
   */
  readonly ztSlideEnd = output<SliderMove>();

  /**
   * Only null and undefined fall back to `min`, so a value of 0 stands. With `min` at 10 and no
   * value yet, the knob is at 10.
   */
  protected readonly position = computed(() => Number(this.value() ?? this.min()));

  constructor() {
    super();
    // The schema merely stops Angular from complaining about `ion-range`; this call registers the
    // element with the browser, which would otherwise treat it as an unknown tag.
    defineCustomElement();
  }

  override ngOnInit(): void {
    // Goes first, since the lines below need the control to be there.
    super.ngOnInit();
    // Compared with undefined, so that a default of 0 is written too. A default replaces whatever
    // value the control already has.
    if (this.defaultValue() !== undefined) {
      this.control()!.setValue(this.defaultValue());
    }
  }

  protected move(event: RangeCustomEvent): void {
    // Ionic also allows a pair of lower and upper values, but only for a range with two knobs,
    // which the template does not ask for.
    const value = event.detail.value as number;
    // `setValue` notifies the form's subscribers at once, so the mark comes first for them to see.
    // The output comes last, so that a listener finds the new value in the control.
    this.control()!.markAsDirty();
    this.control()!.setValue(value);
    this.ztChange.emit({ event, value });
  }
}
