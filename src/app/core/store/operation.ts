import type { CallError } from '../errors/call-error';

interface FieldNames {
  loading?: string;
  done?: string;
  error?: string;
  errorCode?: string;
}

type NamesOf<Names, Key> = Extract<Names[Key & keyof Names], string>;

/** The state fields of one operation. */
export type OperationState<Names extends FieldNames> = Record<
  NamesOf<Names, 'loading' | 'done'>,
  boolean
> &
  Record<NamesOf<Names, 'error' | 'errorCode'>, string | null>;

/**
 * The fields in which a slice keeps one operation, under the names that the product gives them.
 * Spread the stages into the state:
 *
 *     const renaming = operation({ loading: 'cardRenaming', done: 'cardRenamed', error: 'cardRenameError' });
 *     on(CardsActions.renameCard, (state) => ({ ...state, ...renaming.running })),
 *     on(CardsActions.renameCardError, (state, { payload }) => ({ ...state, ...renaming.failed(payload) })),
 *
 * `noError` is what the error fields hold while there is none.
 */
export function operation<const Names extends FieldNames>(names: Names, noError: '' | null = null) {
  const stage = (
    loading: boolean,
    done: boolean,
    error: string | null = noError,
    errorCode: string | null = noError,
  ) => {
    const values = { loading, done, error, errorCode };
    const state: Record<string, unknown> = {};
    for (const key in names) {
      state[names[key] as string] = values[key as keyof FieldNames];
    }
    return state as OperationState<Names>;
  };
  return {
    idle: stage(false, false),
    running: stage(true, false),
    succeeded: stage(false, true),
    failed: (error: string | CallError) =>
      typeof error === 'string'
        ? stage(false, false, error)
        : stage(false, false, error.message, error.code),
  };
}
