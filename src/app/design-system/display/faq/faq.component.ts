/*
 * Shows one question as a heading, its answer as mark-up, and up to two external links, one inside
 * the answer and one below it. The answer is cut at "{link}", and the template puts the text
 * before it, the inner link and the text after it in a row. Everything comes in through inputs, so
 * the component keeps no state of its own.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { LinkExternalComponent } from '../../foundation/links/link-external.component';

export interface FaqEntry {
  /**
   * Without a title the heading is left out and the answer stands alone.
   */
  title?: string;
  /** Mark-up. "{link}" tells where the link inside the answer stands. */
  content: string;
  /**
   * Needs `contentLinkUrl` as well: with only one of the two no inner link appears. If the answer
   * has no "{link}", the link follows its whole text.
   */
  contentLinkText?: string;
  contentLinkUrl?: string;
  /**
   * Also shown only together with its address, below the answer.
   */
  postLinkText?: string;
  postLinkUrl?: string;
}

/** A question with its answer. */
@Component({
  selector: 'zt-faq',
  encapsulation: ViewEncapsulation.None,
  imports: [LinkExternalComponent],
  template: `
    @if (title()) {
      <h2
        class="zt-faq__title"
        zt-automation-id="faq-title"
        [class.zt-faq__title--tight]="smallMargin()"
      >
        {{ title() }}
      </h2>
    }
    <div class="zt-faq__content" zt-automation-id="faq-content">
      <span [innerHTML]="parts()[0]"></span>
      @if (contentLinkText() && contentLinkUrl()) {
        <zt-link-external zt-automation-id="faq-content-link" [linkHref]="contentLinkUrl()">
          {{ contentLinkText() }}
        </zt-link-external>
      }
      @if (parts()[1]) {
        <span [innerHTML]="parts()[1]"></span>
      }
    </div>
    @if (postLinkText() && postLinkUrl()) {
      <zt-link-external zt-automation-id="faq-post-link" [linkHref]="postLinkUrl()">
        {{ postLinkText() }}
      </zt-link-external>
    }
  `,
  styles: `
    zt-faq {
      display: block;
      margin-top: var(--zt-space-6);
    }
    .zt-faq__title {
      margin-bottom: var(--zt-space-2);
      font: var(--zt-font-h3);
    }
    .zt-faq__title--tight {
      margin-bottom: 0;
    }
    .zt-faq__content {
      color: var(--zt-text-secondary);
    }
  `,
})
export class FaqComponent {
  readonly title = input<string>();
  /**
   * Holds one "{link}" at most, as the template reads just two parts. "Read our {link}" gives
   * "Read our " and an empty string, and the empty part gets no element. Each part goes into its
   * own innerHTML, so a tag opened before the marker can't be closed after it.
   */
  readonly content = input('');
  readonly contentLinkText = input<string>();
  readonly contentLinkUrl = input<string>();
  readonly postLinkText = input<string>();
  readonly postLinkUrl = input<string>();
  /** No space under the title. */
  readonly smallMargin = input(false, { transform: booleanAttribute });

  /** Before and after the link. */
  protected readonly parts = computed(() => this.content().split('{link}'));
}
