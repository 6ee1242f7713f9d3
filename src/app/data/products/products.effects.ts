/*
 * Turns a `getProducts` action into a call of the API service, and its outcome into the success or
 * error action that the products slice reduces.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { ProductsApiService } from './products-api.service';
import { ProductsActions } from './products.slice';

@Service()
export class ProductsEffects {
  private readonly productsService = inject(ProductsApiService);

  /**
   * `switchMap` lets a newer request replace one that is still under way.
   */
  readonly getProducts$ = callEffect(
    ProductsActions.getProducts,
    switchMap,
    () => this.productsService.getProducts(),
    {
      success: (payload) => ProductsActions.getProductsSuccess({ payload }),
      failure: ({ message }) => ProductsActions.getProductsError({ payload: message }),
    },
  );
}
