/*
 * Puts together parts that explain something to the user: a list of points, a question with its
 * answer, an error summary and a button that opens a modal with an explanation. The texts are
 * fixed, and the modal service is the one thing the class calls.
 */
import { Component, inject } from '@angular/core';
import { ModalService } from '../../core/overlays/modal.service';
import { ErrorSummaryComponent } from '../../design-system/display/error-summary/error-summary.component';
import { FaqComponent } from '../../design-system/display/faq/faq.component';
import {
  ImageListComponent,
  ImageListItem,
} from '../../design-system/display/image-list/image-list.component';
import { TooltipInfoPage } from '../../design-system/display/tooltip-info/tooltip-info.page';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

/**
 * Angular interpolates on double braces, so the single-braced {link} in the answer stays plain
 * text and reaches zt-faq as a marker, next to the link's text and address.
 */
@Component({
  selector: 'story-explanation',
  imports: [ButtonComponent, ErrorSummaryComponent, FaqComponent, ImageListComponent],
  template: `
    <zt-image-list [imageList]="points" />
    <zt-button isSecondary (buttonClick)="explain()">What's total cash?</zt-button>
    <zt-faq
      title="Can I have two cards?"
      content="Yes, one for each account. {link} says how."
      contentLinkText="Our help"
      contentLinkUrl="https://www.moravel.example/help"
    />
    <zt-error-summary errorMessage="We couldn't save your answers." navigationPrompt="Try again" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-6);
    }
  `,
})
export class ExplanationStory {
  private readonly modalService = inject(ModalService);

  /**
   * Covers the shapes an item can take: with an icon, with a picture, with a large picture and
   * extra options, and with nothing but its description. The first description carries markup.
   */
  protected readonly points: ImageListItem[] = [
    { iconName: 'key', description: '<b>No password to remember</b><br>Your phone knows you.' },
    { image: 'lightBulb', imageAltText: 'A lamp', description: 'A picture does as well.' },
    {
      image: 'payCycleIntro',
      imageLarge: true,
      description: 'Know what is left until payday, with a line that goes on and on.',
      additionalOptions: ['coming-soon'],
    },
    { description: 'Only a text' },
  ];

  /**
   * The modal gets its component class and, apart from it, the data to show. The result is not
   * awaited, so closing the modal changes nothing here.
   */
  protected explain(): void {
    void this.modalService.show({
      modalComponent: TooltipInfoPage,
      data: {
        heading: "What's total cash?",
        text: 'It is what you could spend today, from all of your accounts together.',
      },
    });
  }
}
