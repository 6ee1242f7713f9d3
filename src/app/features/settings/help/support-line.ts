/** A number of the bank. */
export interface SupportLine {
  /** As people read it. */
  number: string;
  buttonText: string;
  /** Resolves when the phone's dialler has the number. */
  call: () => Promise<void>;
}
