import { computed, Directive, ElementRef, inject, input, OnInit } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';

/** Shows a number (account, card, mobile) that screen readers read digit by digit. It never breaks over two lines. */
@Directive({
  selector: '[zt-read-digits]',
  host: {
    role: 'text',
    style: 'white-space: nowrap',
    '[attr.aria-label]': 'spoken()',
    '[attr.zt-read-digits]': 'digits() || null',
    '[textContent]': 'digits()',
  },
})
export class ReadDigitsDirective implements OnInit {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly digits = input('', { alias: 'zt-read-digits' });

  protected readonly spoken = computed(() =>
    stringHelpers.formatStringOrNumbersToDigitsForScreenReader(this.digits()),
  );

  ngOnInit(): void {
    // Text around the number is read in one go with it. Buttons and list items stay what they are.
    const parent = this.host.parentElement;
    if (parent?.matches(':is(div, span, p):not([role])')) {
      parent.setAttribute('role', 'text');
    }
  }
}
