import type { TileAdditionalOption } from '../../core/model/widgets';
import type { AccountType } from '../accounts/accounts';

/** An account that the bank offers. */
export interface Product {
  id: ProductId;
  type: AccountType;
  name: string;
  /** Name of the account that two customers hold together. */
  jointName?: string;
  /** Address of its rates or its description. */
  productPage?: string;
  termsUrl?: string;
  jointAllowed: boolean;
  /** How many accounts of this type a customer may have. */
  maxAllowed: number;
  individualContent?: ProductContent;
  sharedContent?: ProductContent;
}

export interface ProductContent {
  infoTile: { weight: number; data: ProductTileData };
  content?: ProductPoint[];
  /** Stands before the link to the terms. */
  termsContent?: string;
  externalPathButtonText?: string;
  pathToExternalPage?: string;
}

export interface ProductPoint {
  iconName: string;
  description: string;
}

export interface ProductTileData {
  description: string;
  additionalOptions?: TileAdditionalOption[];
  iconName: string;
  /** The page that the tile opens. */
  pagePath: string;
}

export const ProductId = {
  Save: 'SAVE_ACCOUNT',
  Spend: 'PAY_ACCOUNT',
  Bills: 'BILLS_ACCOUNT',
  RuvaVariable: 'VURI_ZIZORODO_ZAVO_RUDU',
  VodaVariable: 'VORA_DAREVIVA_RIDU_VIZO',
  VodaFixed: 'RIZO_RERED_IZIZ_ORIR',
} as const;
export type ProductId = (typeof ProductId)[keyof typeof ProductId];

export const ProductVariant = {
  Individual: 'Individual',
  Shared: 'Shared',
  HomeLoan: 'HomeLoan',
} as const;
export type ProductVariant = (typeof ProductVariant)[keyof typeof ProductVariant];

/** The product whose account is to be opened, with the links that its page shows. */
export type SelectedProduct = Partial<Product> & {
  shouldDisplayInterestRateLink: boolean;
  shouldDisplayProductInfoLink: boolean;
};
