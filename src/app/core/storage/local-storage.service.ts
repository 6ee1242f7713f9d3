import { Service } from '@angular/core';

/** The web view's own storage. Values are wrapped, so that `false` and texts come back as they were. */
@Service()
export class LocalStorageService {
  /** Undefined when nothing is stored; a text that others wrote comes back as it stands. */
  getItem<T>(key: string): T | undefined {
    const text = localStorage.getItem(key);
    return text === null ? undefined : unwrap<T>(text);
  }

  setItem(key: string, value: unknown): void {
    localStorage.setItem(key, wrap(value));
  }

  removeItem(key: string): void {
    localStorage.removeItem(key);
  }

  clear(): void {
    localStorage.clear();
  }
}

export const wrap = (value: unknown): string => JSON.stringify({ value });

export function unwrap<T>(text: string): T {
  try {
    return (JSON.parse(text) as { value: T }).value;
  } catch {
    return text as T;
  }
}
