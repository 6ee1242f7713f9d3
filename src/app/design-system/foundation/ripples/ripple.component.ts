import {
  afterNextRender,
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
} from '@angular/core';

/** Put inside a row or tile, it shades the whole of it while it is pressed. The look is in ripples.scss. */
@Component({
  selector: 'zt-ripple',
  host: { class: 'zt-ripple', '[class.zt-ripple--shown]': 'showRipple()' },
  template: `
    @if (showRipple()) {
      <span></span>
    }
  `,
})
export class RippleComponent {
  readonly showRipple = input(true, { transform: booleanAttribute });

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => {
      if (this.showRipple()) {
        element.parentElement?.classList.add('ripple-parent', 'ion-activatable');
      }
    });
  }
}
