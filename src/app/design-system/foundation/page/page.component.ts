import {
  afterNextRender,
  booleanAttribute,
  Component,
  ElementRef,
  HostAttributeToken,
  inject,
  input,
  output,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { HeaderComponent } from '../header/header.component';
import { KeyboardScrollDirective } from './keyboard-scroll.directive';

/**
 * The frame of an ordinary page: header, content that scrolls, and a foot for closing actions. Listen to
 * `(ionScroll)` on it to follow the scrolling. The attribute `zt-moon-header` names the colour of a
 * curved header.
 */
@Component({
  selector: 'zt-page',
  imports: [HeaderComponent, IonContent, KeyboardScrollDirective],
  encapsulation: ViewEncapsulation.None,
  host: { class: 'ion-page' },
  templateUrl: './page.component.html',
  styleUrls: ['./page-frame.scss', './page.component.scss'],
})
export class PageComponent {
  readonly heading = input<string | null>();
  readonly subHeading = input<string | null>();
  readonly hideBackButton = input(false, { transform: booleanAttribute });
  readonly disableBackButton = input(false, { transform: booleanAttribute });
  readonly showCancelButton = input(false, { transform: booleanAttribute });
  readonly showInfoButton = input(false, { transform: booleanAttribute });
  readonly showHeader = input(true, { transform: booleanAttribute });
  readonly collapseHeader = input(false, { transform: booleanAttribute });
  readonly hasMoonHeader = input(false, { transform: booleanAttribute });
  readonly showPeriodPicker = input(false, { transform: booleanAttribute });
  readonly showAccountPicker = input(false, { transform: booleanAttribute });
  readonly mediumPadding = input(false, { transform: booleanAttribute });
  /** For forms and questions: a short line is calmer to answer. */
  readonly largePadding = input(false, { transform: booleanAttribute });
  /** Only elements of class `zt-content-padding` keep the gutters. */
  readonly noPadding = input(false, { transform: booleanAttribute });
  readonly contentCentered = input(false, { transform: booleanAttribute });
  readonly contentStretch = input(false, { transform: booleanAttribute });
  /** When off, the page brings an `ion-content` of its own. */
  readonly useDefaultContent = input(true, { transform: booleanAttribute });
  /** The heading stands large in the content instead of in the header. */
  readonly bigHeading = input(false, { transform: booleanAttribute });

  /** The header then goes back by itself. */
  readonly backButton = output<{ event: void }>();
  readonly cancelEvent = output<{ event: MouseEvent }>();
  readonly pageInfoButtonClick = output<{ event: MouseEvent }>();
  /** Hands over the content once, for pages that scroll it. */
  readonly ionContent = output<IonContent>();

  private readonly content = viewChild(IonContent);

  protected readonly moonColour = inject(new HostAttributeToken('zt-moon-header'), {
    optional: true,
  });

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => {
      const content = this.content();
      if (content) {
        this.ionContent.emit(content);
      }
      // The parts of the band carry the colour from here on, not everything on the page.
      element.removeAttribute('zt-moon-header');
    });
  }
}
