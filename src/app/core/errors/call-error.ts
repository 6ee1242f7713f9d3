/** What the state keeps of a failed call. `toCallError` makes it. */
export interface CallError {
  /** For the customer. */
  message: string;
  /** The back end's code, or the empty text. */
  code: string;
}
