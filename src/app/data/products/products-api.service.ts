/*
 * Asks the API client for the list under `products` and keeps nothing itself; the products slice
 * holds the reply.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { Product } from './product';

@Service()
export class ProductsApiService {
  private readonly api = inject(ApiClient);

  getProducts(): Observable<Product[]> {
    return this.api.getList('products');
  }
}
