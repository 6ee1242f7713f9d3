/*
 * Registers the products slice together with its effects; with the slice alone, `getProducts`
 * would mark a load as running that nothing carries out.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ProductsEffects } from './products.effects';
import { productsSlice } from './products.slice';

export function provideProductsState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(productsSlice), provideEffects(ProductsEffects)]);
}
