/*
 * Lists questions with their answers on a page that has a cancel button in place of a back button.
 * Heading and entries arrive as inputs, each entry goes field by field to its own `zt-faq`, and
 * cancelling asks ModalService to dismiss the modal.
 */
import { Component, inject, input } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { PageComponent } from '../../foundation/page/page.component';
import { FaqComponent, FaqEntry } from './faq.component';

/** A modal with questions and answers, which its opener hands over. */
@Component({
  selector: 'page-faq',
  imports: [FaqComponent, PageComponent],
  template: `
    <zt-page hideBackButton largePadding showCancelButton (cancelEvent)="closeModal()">
      @if (heading()) {
        <h1>{{ heading() }}</h1>
      }
      @for (faq of faqs(); track $index) {
        <zt-faq
          [title]="faq.title"
          [content]="faq.content"
          [contentLinkText]="faq.contentLinkText"
          [contentLinkUrl]="faq.contentLinkUrl"
          [postLinkText]="faq.postLinkText"
          [postLinkUrl]="faq.postLinkUrl"
          [smallMargin]="smallMargin()"
        />
      }
    </zt-page>
  `,
})
export class FaqPage {
  static readonly modalName = PageKey.FaqPage;

  private readonly modalService = inject(ModalService);

  readonly heading = input<string>();
  /**
   * Entries have no key, and titles may be missing or repeat, so the template tracks them by
   * position.
   */
  readonly faqs = input<FaqEntry[]>([]);
  /**
   * Applies to the whole list; an entry can't choose for itself.
   */
  readonly smallMargin = input(false);

  protected closeModal(): void {
    // `void` drops the result: nothing here waits for the modal to close.
    void this.modalService.dismiss();
  }
}
