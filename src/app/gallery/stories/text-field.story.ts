/*
 * Renders the text input in ten variants for each theme, all with fixed inputs. Only the account
 * number field is given a form group by the story. The constructor arranges for that group to be
 * marked after the next render, so that the field can show its error without anyone typing.
 */
import { afterNextRender, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { InputType } from '../../core/model/input-kinds';
import { FormTheme } from '../../core/model/widgets';
import { InputComponent } from '../../design-system/inputs/input/input.component';

/** The text field in its states, in both form themes. */
@Component({
  selector: 'story-text-field',
  imports: [InputComponent],
  template: `
    @for (theme of themes; track theme) {
      <section>
        <h2>Theme {{ theme }}</h2>
        <zt-input id="empty" label="Empty" placeholder="Placeholder" [theme]="theme" />
        <zt-input
          id="filled"
          label="Label"
          hintText="(hint)"
          subLabel="A line that <b>helps</b> to answer"
          defaultValue="Ruby Ellis"
          [hasClear]="true"
          [theme]="theme"
        />
        <zt-input
          id="wrong"
          label="Account number"
          defaultValue="12345"
          [inputType]="InputType.numberOnly"
          [minLength]="6"
          [hasClear]="true"
          [controlGroup]="wrong"
          [theme]="theme"
        />
        <zt-input
          id="refused"
          label="Refused by the bank"
          defaultValue="FRIENDS24"
          apiError="This code has ended"
          [theme]="theme"
        />
        <zt-input
          id="noted"
          label="With a note"
          defaultValue="FRIENDS25"
          postText="Checking referral code"
          [theme]="theme"
        />
        <zt-input
          id="optional"
          label="Optional"
          prefix="$"
          [required]="false"
          [displayOptional]="true"
          [theme]="theme"
        />
        <zt-input
          id="secret"
          label="Secret"
          defaultValue="Correct horse"
          [inputType]="InputType.password"
          [enableShowHide]="true"
          [theme]="theme"
        />
        <zt-input
          id="long"
          label="Several lines"
          defaultValue="A longer text that runs over more than one line of the field"
          [multiline]="true"
          [theme]="theme"
        />
        <zt-input
          id="read"
          label="Read only"
          defaultValue="999 001"
          [readonly]="true"
          [theme]="theme"
        />
        <zt-input
          id="off"
          label="Disabled"
          defaultValue="Not now"
          [disabled]="true"
          [theme]="theme"
        />
      </section>
    }
  `,
  styles: `
    section {
      margin-bottom: var(--zt-space-10);
    }
    h2 {
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class TextFieldStory {
  /**
   * A template reaches only members of its component, so the import has to be exposed as a field
   * for expressions such as InputType.password.
   */
  protected readonly InputType = InputType;
  /**
   * The whole section is repeated for each entry, and the entry is also the track key, so a theme
   * may be listed only once.
   */
  protected readonly themes = [FormTheme.default, FormTheme.v2];
  /**
   * The field bound to this starts with "12345", five characters against a minimum length of six,
   * so it is one short.
   */
  protected readonly wrong = new FormGroup({});

  /**
   * The group has no controls while the constructor runs, so marking it here directly would reach
   * no field. The callback waits until the template has been rendered. It has to be registered in
   * an injection context, which the constructor provides.
   */
  constructor() {
    afterNextRender(() => {
      // Touched and dirty are flags only: the value and the result of validation stay as they are.
      this.wrong.markAllAsTouched();
      this.wrong.markAllAsDirty();
    });
  }
}
