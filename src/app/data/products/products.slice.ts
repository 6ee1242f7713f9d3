/*
 * Keeps the products, the progress of their loading and the product selected for opening.
 * `getProducts` marks the load as running; the effect then answers with success, which replaces
 * the list, or with error, which records the message and leaves the earlier list in place. The
 * selection has its own action, so loading the products again does not touch it.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { AccountType } from '../accounts/accounts';
import type { Product, SelectedProduct } from './product';

export const ProductsActions = createActionGroup({
  source: 'Products',
  events: {
    GetProducts: emptyProps(),
    GetProductsSuccess: props<{ payload: Product[] }>(),
    GetProductsError: props<{ payload: string }>(),
    /** `getProductInfo` makes the payload. */
    SetSelectedProduct: props<{ payload: SelectedProduct | null }>(),
    ResetProducts: emptyProps(),
  },
});

const load = operation({
  loading: 'productsLoading',
  done: 'productsLoaded',
  error: 'productsLoadError',
});

/**
 * `resetProducts` returns to this object, so the selection is cleared along with the list.
 */
const initialState = {
  products: [] as Product[],
  ...load.idle,
  selectedProduct: null as SelectedProduct | null,
};
/**
 * Derived from the value above, which is why the empty list and the null there carry casts:
 * without them the inferred types would not admit real products.
 */
type ProductsState = typeof initialState;

/** The accounts that the bank offers. */
export const productsSlice = createFeature({
  name: StoreFeatureKey.products,
  reducer: createReducer(
    initialState,
    on(ProductsActions.getProducts, (state): ProductsState => ({ ...state, ...load.running })),
    on(ProductsActions.getProductsSuccess, (state, { payload }): ProductsState => ({
      ...state,
      ...load.succeeded,
      products: payload,
    })),
    on(ProductsActions.getProductsError, (state, { payload }): ProductsState => ({
      ...state,
      ...load.failed(payload),
    })),
    on(ProductsActions.setSelectedProduct, (state, { payload }): ProductsState => ({
      ...state,
      selectedProduct: payload,
    })),
    on(ProductsActions.resetProducts, (): ProductsState => initialState),
  ),
});

export const { selectProducts, selectSelectedProduct } = productsSlice;

/**
 * False also while nothing is selected, since the optional chain then yields undefined.
 */
export const selectIsSelectedProductSavings = createSelector(
  selectSelectedProduct,
  (product) => product?.type === AccountType.Savings,
);
