/*
 * Brings quick values of several shapes into one form, in which a target control, a label and the
 * value stand side by side.
 */
import type { FormGroup } from '@angular/forms';

/** A quick value above the keyboard. Without `forControl` it goes to the first control of the form. */
export type KeyboardSuggestion =
  string | number | { value: string | number; label?: string; forControl?: string };

export interface RenderedKeyboardSuggestion {
  forControl: string;
  label: string;
  value: string | number;
}

export function renderKeyboardSuggestions(
  suggestions: KeyboardSuggestion[],
  group: FormGroup,
): RenderedKeyboardSuggestion[] {
  // Undefined when the form has no controls.
  const [firstControl] = Object.keys(group.controls);
  return suggestions.map((suggestion) => {
    if (typeof suggestion === 'string' || typeof suggestion === 'number') {
      return { forControl: firstControl, label: String(suggestion), value: suggestion };
    }
    // The typeof of null is "object", so null needs the second test.
    if (typeof suggestion !== 'object' || !suggestion) {
      throw new Error(`Invalid keyboard suggestion type "${typeof suggestion}"`);
    }
    const { value, label, forControl } = suggestion;
    // Only null and undefined fall back: value 0 without a label reads "0", while an empty label
    // stays empty.
    return { forControl: forControl ?? firstControl, label: label ?? String(value), value };
  });
}
