/*
 * Lists answers as rows of label and value, grouped into sections that can have an Edit button. A
 * row can show a value, a change from an old value to a new one, or both. The table holds no
 * state: sections come in, and a tap on Edit sends the section's key out for the page to act on.
 */
import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { IconComponent } from '../../foundation/icon/icon.component';

export interface ReviewItem {
  /** The row's test hook. */
  id: string;
  /** Mark-up, as `display`. */
  label: string;
  /**
   * Bound as `innerHTML`, so a literal `&` or `<` has to arrive escaped. Left out, the row shows
   * its label and, if there is one, the change.
   */
  display?: string;
  /** The value holds lists or paragraphs of its own. */
  isHtml?: boolean;
  /**
   * Plain text, unlike `display`: tags would show as typed. The change appears when both values
   * are non-empty, so '' to '5' gives no such line.
   */
  previousValue?: string;
  newValue?: string;
}

/**
 * `T` carries the page's own type of key through to `editClick`.
 */
export interface ReviewSection<T = unknown> {
  /** What `editClick` tells; as a rule the key of the page that edits these answers. */
  section?: T;
  /**
   * Shown in this order and tracked by position.
   */
  reviewItems: ReviewItem[];
}

/** What the customer has told so far, for a last look before it is sent. */
@Component({
  selector: 'zt-review-table',
  encapsulation: ViewEncapsulation.None,
  imports: [IconComponent],
  template: `
    <div class="zt-review-table">
      @if (title()) {
        <h2 class="zt-review-table__label">{{ title() }}</h2>
      }
      @for (section of reviewSections(); track $index) {
        <div class="zt-review-table__table">
          <div class="zt-review-table__table-container">
            @for (item of section.reviewItems; track $index) {
              <div class="zt-review-table__table-row" [attr.zt-automation-id]="item.id">
                <h3
                  class="zt-review-table__table-row-header"
                  [attr.aria-level]="title() ? null : 2"
                  [innerHTML]="item.label"
                ></h3>
                <div class="zt-review-table__table-row-content">
                  @if (item.isHtml) {
                    <div [innerHTML]="item.display ?? ''"></div>
                  } @else if (item.display) {
                    <p [innerHTML]="item.display"></p>
                  }
                  @if (item.previousValue && item.newValue) {
                    <p>
                      {{ item.previousValue }}
                      <span class="zt-review-table__value-changed">
                        <zt-icon
                          class="zt-review-table__value-changed--rotate-180"
                          iconName="arrow-left"
                        />
                        <span class="sr-only">changes to</span>
                        {{ item.newValue }}
                      </span>
                    </p>
                  }
                </div>
              </div>
            }
          </div>
          @if (showAction()) {
            <button
              type="button"
              class="zt-review-table__action-link"
              zt-tap-state
              (click)="editItem(section)"
            >
              Edit
            </button>
          }
        </div>
      }
    </div>
  `,
  styleUrl: './review-table.component.scss',
})
export class ReviewTableComponent<T = unknown> {
  /**
   * May be undefined, for instance while the page still loads; then no section is drawn.
   */
  readonly reviewSections = input<readonly ReviewSection<T>[]>();
  /**
   * One switch for the whole table, not for single sections.
   */
  readonly showAction = input(true);
  /**
   * Also sets the heading levels: under a title the labels are level 3, and without one they are
   * announced as level 2, so that no level is skipped.
   */
  readonly title = input<string>();

  /**
   * Undefined comes from a section without a key.
   */
  readonly editClick = output<T | undefined>();

  /**
   * Sends the key without the items. Sections without a key have the button too, so a page with
   * several of them can't tell which one was tapped.
   */
  editItem({ section }: ReviewSection<T>): void {
    this.editClick.emit(section);
  }
}
