import type { CallError } from '../errors/call-error';

/** Where one operation stands, in state whose names are ours to choose. */
export interface CallState {
  loading: boolean;
  loaded: boolean;
  error: CallError | null;
}

export const idle: CallState = { loading: false, loaded: false, error: null };
export const loading: CallState = { loading: true, loaded: false, error: null };
export const loaded: CallState = { loading: false, loaded: true, error: null };
export const failed = (error: CallError): CallState => ({ loading: false, loaded: false, error });
