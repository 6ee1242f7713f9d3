import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';
import type { Product } from './product';

@Service()
export class ProductsApiService {
  private readonly api = inject(SessionAwareApiClient);

  getProducts(): Observable<Product[]> {
    return this.api.get('products');
  }
}
