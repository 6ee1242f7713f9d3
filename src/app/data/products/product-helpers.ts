/*
 * Chooses the products to offer, describes the selected one and says why a further account can't
 * be had. Tiles come from a fixed set of ids for the variant, cut down to the products with
 * content and sorted by weight. The limit check and its message both ask isOnePerCustomer, so the
 * wording follows the same rule as the refusal.
 */
import { sortObjectsByWeight } from '../../core/helpers/list-helpers';
import type { Account } from '../accounts/account';
import { AccountType } from '../accounts/accounts';
import { Product, ProductId, ProductTileData, ProductVariant, SelectedProduct } from './product';

export interface ProductTile {
  id: ProductId;
  type: AccountType;
  title: string;
  isShared: boolean;
  weight: number;
  data: ProductTileData;
}

const { Save, Spend, Bills, RuvaVariable, VodaVariable, VodaFixed } = ProductId;
/**
 * The Record type makes the compiler ask for a list when a variant is added. The order within a
 * list has no effect, since tiles are sorted by weight.
 */
const idsOfVariant: Record<ProductVariant, readonly ProductId[]> = {
  [ProductVariant.Individual]: [Save, Spend, Bills],
  [ProductVariant.Shared]: [Save, Spend, Bills],
  [ProductVariant.HomeLoan]: [RuvaVariable, VodaVariable, VodaFixed],
};

export function buildProductInfoTiles(
  products: readonly Product[],
  variant: ProductVariant,
  excludedIds: readonly ProductId[] = [],
): ProductTile[] {
  const isShared = variant === ProductVariant.Shared;
  const tiles = products
    .filter(({ id }) => idsOfVariant[variant].includes(id) && !excludedIds.includes(id))
    .flatMap(({ id, type, name, individualContent, sharedContent }) => {
      // Home loans take their tile from individualContent, as only the shared variant reads the
      // other.
      const tile = (isShared ? sharedContent : individualContent)?.infoTile;
      // flatMap drops the empty array, so a product without a tile disappears. The fields after
      // the spread win over any of the same name in the tile.
      return tile ? { ...tile, id, type, title: name, isShared } : [];
    });
  return sortObjectsByWeight(tiles);
}

/** What "[Products] SetSelectedProduct" takes: the product with the id, or else the first of the type. */
export function getProductInfo(
  type: AccountType | null | undefined,
  products: readonly Product[] | null | undefined,
  id?: ProductId,
): SelectedProduct | null {
  if (!type || !products?.length) {
    return null;
  }
  // With an id the product's own type is not compared, while the flags below still go by the
  // `type` passed in. If nothing matches, the result is not null but holds the two flags, both
  // false.
  const product = products.find((candidate) =>
    id ? candidate.id === id : candidate.type === type,
  );
  const hasRates = type === AccountType.Savings || type === AccountType.Bills;
  return {
    ...product,
    shouldDisplayInterestRateLink: hasRates && !!product?.productPage,
    shouldDisplayProductInfoLink:
      !!product?.jointAllowed && type === AccountType.Transaction && !!product.productPage,
  };
}

export const getProductInfoLinkText = (type: AccountType | undefined): string =>
  type === AccountType.Savings ? 'Product info and interest rates' : 'Product info';

export const productNames: Partial<Record<AccountType, string>> = {
  [AccountType.Savings]: 'Save',
  [AccountType.Transaction]: 'Spend',
  [AccountType.Bills]: 'Bills',
};

export function getDuplicateProductMessage(type: AccountType, variant?: ProductVariant): string {
  const shared = variant === ProductVariant.Shared ? ' Shared' : '';
  const name = productNames[type] ?? '';
  return isOnePerCustomer(type, variant)
    ? `You already have a${shared} ${name} account.`
    : `You already have the maximum number of${shared} ${name} accounts.`;
}

/** Why the customer can't have one more account of this kind; an empty text when nothing stands against it. */
export function getAccountNumberLimitError(
  type: AccountType,
  accounts: readonly Account[],
  product: Pick<Product, 'maxAllowed'> | null | undefined,
  variant?: ProductVariant,
): string {
  const ofType = accounts.filter((account) => account.type === type);
  const isShared = variant === ProductVariant.Shared;
  // One joint Bills account blocks a second shared one, yet leaves room for an individual one. The
  // `!!` makes a missing flag equal to false. Other kinds count all accounts of the type, joint or
  // not, and without a maximum there is no limit.
  const limitReached = isOnePerCustomer(type, variant)
    ? ofType.some(({ isJointAccount }) => !!isJointAccount === isShared)
    : ofType.length >= (product?.maxAllowed ?? Infinity);
  return limitReached ? getDuplicateProductMessage(type, variant) : '';
}

/**
 * Without a variant, Spend and Bills also fall under the product's maximum, because it isn't known
 * which of the two kinds is wanted.
 */
function isOnePerCustomer(type: AccountType, variant: ProductVariant | undefined): boolean {
  return (
    (type === AccountType.Transaction || type === AccountType.Bills) &&
    (variant === ProductVariant.Individual || variant === ProductVariant.Shared)
  );
}
