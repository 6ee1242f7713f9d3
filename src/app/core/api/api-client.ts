import { HttpClient, HttpContext, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { environment } from '../config/environment';

type Query = Record<string, unknown>;

export interface RequestOptions {
  /** Settings for the interceptor, such as another time limit. */
  context?: HttpContext;
}

/**
 * Every call to the bank's back end. A path is relative, without a slash at its start.
 * A call emits the reply's body once, or fails with Angular's `HttpErrorResponse`.
 * When the customer's session ends meanwhile, it completes without either.
 */
@Service()
export class ApiClient {
  private readonly http = inject(HttpClient);

  /** A list becomes its items joined by commas. */
  get<T>(path: string, query: Query = {}, options?: RequestOptions): Observable<T> {
    return this.http.get<T>(url(path), { ...options, params: toParams(query, String) });
  }

  /** Like `get`, with one parameter for each item of a list. */
  getWithMultiQuery<T>(path: string, query: Query, options?: RequestOptions): Observable<T> {
    return this.http.get<T>(url(path), { ...options, params: toParams(query, eachItem) });
  }

  post<T>(path: string, body: unknown, options?: RequestOptions): Observable<T> {
    return this.http.post<T>(url(path), body, options);
  }

  put<T>(path: string, body: unknown, options?: RequestOptions): Observable<T> {
    return this.http.put<T>(url(path), body, options);
  }

  patch<T>(path: string, body: unknown, options?: RequestOptions): Observable<T> {
    return this.http.patch<T>(url(path), body, options);
  }

  /** Only the logout has a body. */
  delete<T>(path: string, body?: unknown, options?: RequestOptions): Observable<T> {
    return this.http.delete<T>(url(path), { ...options, body });
  }

  /** Fields that are empty, zero or false are left out. */
  deleteWithQueryParams<T>(path: string, query: Query): Observable<T> {
    const given = Object.fromEntries(Object.entries(query).filter(([, value]) => value));
    return this.http.delete<T>(url(path), { params: toParams(given, String) });
  }
}

const url = (path: string) => `${environment.api}/${path}`;

const eachItem = (value: unknown) =>
  Array.isArray(value) ? value.filter((item) => item != null).map(String) : String(value);

function toParams(query: Query, toText: (value: unknown) => string | string[]): HttpParams {
  const given = Object.entries(query).filter(([, value]) => value != null);
  return new HttpParams({
    fromObject: Object.fromEntries(given.map(([key, value]) => [key, toText(value)])),
  });
}
