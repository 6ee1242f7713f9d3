import { HttpClient, HttpContext, HttpErrorResponse, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { environment } from '../config/environment';

type Query = Record<string, unknown>;

export interface RequestOptions {
  /** Settings for the interceptor, such as another time limit. */
  context?: HttpContext;
  /**
   * Whether a reply without a body is a success. As a rule `get` and `post` are sent for a record or list, and
   * fail without one. The others give their reply only to those who say `false`.
   */
  mayBeEmpty?: boolean;
  /** Fields without which the reply is no answer: its readers would fall over it. */
  needs?: string[];
}

interface ListOptions<Item> extends Omit<RequestOptions, 'needs'> {
  /** Fields without which an item is no use: one that lacks them is left out, and the others show. */
  needs?: (keyof Item)[];
}

/** What `get` may be asked for. The compiler sends lists to `getList`. */
type Single = string | (object & { length?: never });

type ReadReply = RequestOptions & { mayBeEmpty: false };

interface Content {
  body?: unknown;
  params?: HttpParams;
}

/**
 * Every call to the bank's back end. A path is relative, without a slash at its start.
 * A call emits the reply's body once, or fails with Angular's `HttpErrorResponse`.
 * Each waits until a running refresh of the session's tokens has ended.
 * When the customer's session ends meanwhile, it completes without either.
 */
@Service()
export class ApiClient {
  private readonly http = inject(HttpClient);

  /** A list in the query becomes its items joined by commas. */
  get<T extends Single>(path: string, query: Query = {}, options?: RequestOptions): Observable<T> {
    return this.send('GET', path, { params: toParams(query, String) }, options);
  }

  /** Fails where something else comes than a list: whoever shows it goes through its items. */
  getList<Item>(
    path: string,
    query: Query = {},
    { needs = [], ...options }: ListOptions<Item> = {},
  ): Observable<Item[]> {
    return this.send<Item[] | null>('GET', path, { params: toParams(query, String) }, options).pipe(
      map((list) => {
        const items = list ?? [];
        return Array.isArray(items)
          ? items.filter((item) => needs.every((field) => item[field] != null))
          : failWithoutAnswer(path, 'Not a list');
      }),
    );
  }

  /** Like `get`, with one parameter for each item of a list. */
  getWithMultiQuery<T>(path: string, query: Query, options?: RequestOptions): Observable<T> {
    return this.send('GET', path, { params: toParams(query, eachItem) }, options);
  }

  post<T>(path: string, body: unknown, options?: RequestOptions): Observable<T> {
    return this.send('POST', path, { body }, options);
  }

  put(path: string, body: unknown): Observable<void>;
  put<T>(path: string, body: unknown, options: ReadReply): Observable<T>;
  put(path: string, body: unknown, options?: RequestOptions): Observable<unknown> {
    return this.send('PUT', path, { body }, options);
  }

  patch(path: string, body: unknown): Observable<void>;
  patch<T>(path: string, body: unknown, options: ReadReply): Observable<T>;
  patch(path: string, body: unknown, options?: RequestOptions): Observable<unknown> {
    return this.send('PATCH', path, { body }, options);
  }

  /** Only the logout has a body. */
  delete(path: string, body?: unknown): Observable<void> {
    return this.send('DELETE', path, { body });
  }

  /** Fields that are empty, zero or false are left out. */
  deleteWithQueryParams(path: string, query: Query): Observable<void> {
    const given = Object.fromEntries(Object.entries(query).filter(([, value]) => value));
    return this.send('DELETE', path, { params: toParams(given, String) });
  }

  private send<T>(
    method: string,
    path: string,
    content: Content,
    {
      context,
      needs = [],
      mayBeEmpty = method !== 'GET' && method !== 'POST',
    }: RequestOptions = {},
  ): Observable<T> {
    return this.http.request<T>(method, url(path), { ...content, context }).pipe(
      map((reply) => {
        const isWhole = needs.every((field) => (reply as Query | null)?.[field] != null);
        return isWhole && (reply !== null || mayBeEmpty)
          ? withoutHoles(reply)
          : failWithoutAnswer(path, 'Empty reply');
      }),
    );
  }
}

const url = (path: string) => `${environment.api}/${path}`;

/** It is no refusal either: the status is that of a reply which broke off. */
function failWithoutAnswer(path: string, statusText: string): never {
  throw new HttpErrorResponse({ url: url(path), statusText });
}

/** A missing item of a list would stop every page that shows the others. */
function withoutHoles<T>(reply: T): T {
  if (reply && typeof reply === 'object') {
    for (const list of [reply, ...Object.values(reply)] as unknown[]) {
      if (Array.isArray(list) && list.includes(null)) {
        list.splice(0, list.length, ...list.filter((item) => item !== null));
      }
    }
  }
  return reply;
}

const eachItem = (value: unknown) =>
  Array.isArray(value) ? value.filter((item) => item != null).map(String) : String(value);

function toParams(query: Query, toText: (value: unknown) => string | string[]): HttpParams {
  const given = Object.entries(query).filter(([, value]) => value != null);
  return new HttpParams({
    fromObject: Object.fromEntries(given.map(([key, value]) => [key, toText(value)])),
  });
}
