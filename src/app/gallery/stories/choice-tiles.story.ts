/*
 * Gathers the controls for picking one of a few choices: radio tiles, toggle buttons and pills.
 * The three radio groups are given the same form group and differ by id, while the toggle buttons
 * get no form group at all. One pill is wired to a signal so that its value can be cleared; the
 * others are fixed.
 */
import { Component, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PillComponent } from '../../design-system/display/pill/pill.component';
import { RadioTileGroupComponent } from '../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ToggleButtonComponent } from '../../design-system/display/toggle-button/toggle-button.component';

/**
 * The "answer" toggle is given no options, unlike its neighbours. In the styles, minmax(0, 1fr)
 * lets the single column shrink below the natural width of its content, where a plain 1fr would
 * let a wide row stretch the grid.
 */
@Component({
  selector: 'story-choice-tiles',
  imports: [PillComponent, RadioTileGroupComponent, ToggleButtonComponent],
  template: `
    <zt-radio-tile-group
      id="work"
      label="Do you work?"
      [controlGroup]="group"
      [options]="[
        { label: 'Yes', value: 'yes', labelSubtext: 'For somebody, or for yourself' },
        { label: 'No', value: 'no' },
        { label: 'Not available', value: 'x', disabled: true },
      ]"
    />
    <zt-radio-tile-group
      id="theme"
      label="Appearance"
      direction="horizontal"
      [controlGroup]="group"
      [options]="[
        { label: 'Light', value: 'light', image: 'settingsAppearanceLight' },
        { label: 'Dark', value: 'dark', image: 'settingsAppearanceDark' },
        { label: 'System', value: 'system', image: 'settingsAppearanceSystem' },
      ]"
    />
    <zt-radio-tile-group
      id="frequency"
      label="How often?"
      theme="v2"
      [controlGroup]="group"
      [options]="[
        { label: 'Weekly', value: 1 },
        { label: 'Monthly', value: 2 },
      ]"
    />
    <zt-toggle-button id="views" [options]="views" />
    <zt-toggle-button id="answer" label="Australian resident?" smallLabel enableDeselect />
    <zt-toggle-button
      id="colour"
      label="Medicare card colour"
      theme="radio-toggle"
      size="large"
      styleLabelAsInputLabel
      defaultValue="yellow"
      [options]="colours"
    />
    <zt-toggle-button id="icons" label="Show as" theme="icon-toggle" smallLabel [options]="icons" />
    <section>
      <zt-pill placeholder="Date" />
      <zt-pill placeholder="Amount" [pillValue]="amount()" (clearPillClick)="amount.set('')" />
      <zt-pill pillValue="A very long category name" />
      <zt-pill placeholder="Chosen" active />
      <zt-pill placeholder="Not available" disabled />
      <zt-pill placeholder="$50" isTransparent />
    </section>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-6);
    }
    section {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-2);
    }
  `,
})
export class ChoiceTilesStory {
  /**
   * Starts without controls, and the story itself adds none.
   */
  protected readonly group = new FormGroup({});
  /**
   * Clearing the pill sets this to an empty string, and nothing sets it back, so the value returns
   * only when the story is created anew.
   */
  protected readonly amount = signal('$20 to $50');
  protected readonly views = ['Categories', 'Merchants'].map((label) => ({ label, value: label }));
  /**
   * The value is the label in lower case: "Yellow" becomes "yellow", which is what defaultValue in
   * the template has to match.
   */
  protected readonly colours = ['Green', 'Yellow', 'Blue'].map((label) => ({
    label,
    value: label.toLowerCase(),
  }));
  protected readonly icons = [
    { label: 'List', value: 'list', iconName: 'menu' },
    { label: 'Chart', value: 'chart', iconName: 'graph-money' },
  ];
}
