/*
 * Registers the administrators' routes for shop categories, subcategories and products. A request
 * body passes through field readers such as SHELF and CATEGORY into a record collection, and the
 * stored record goes back as the answer. Edits and removals of a product find it through
 * productIn, which treats products of removed shops as absent, and answers that carry products are
 * shaped by forAdministrators. Sellers are notified after the record has changed, with the
 * administrator's reason in the message. The constants below adminCatalogue are read inside
 * handlers, at request time, so they may stand after it.
 */
import { randomUUID } from 'node:crypto';
import type { ShopCategory } from '@/api/shops';
import { isRemoved } from '@/rules/shopPolicy';
import { choice, flag, number, optionalText, readChanges, readFields, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { amountWords, followed, say, type Words } from '../core/words';
import { pageOf } from '../shared/paging';
import { bySortOrder, published } from '../shared/shops/productLists';
import { adminProductChanges, newAdminProduct } from '../shared/shops/productTerms';
import {
  categoriesOf,
  productsOf,
  removedOf,
  shopsOf,
  subcategoriesOf,
  type ProductRecord,
} from '../shared/shops/shopRecords';
import { reasonIn, withReason } from '../shared/shops/shopStanding';
import { disputeRemoved } from '../shared/transactions/protection';
import { transactionsOf } from '../shared/transactions/transactionRecords';

const ADMIN = { access: 'admin', permission: 'shops.approve' } as const;

/** The shelves of all shops, and the products that administrators put there for sellers. */
export const adminCatalogue: Area = {
  install(service) {
    const { rest } = service;
    const categories = () => categoriesOf(service);
    const subcategories = () => subcategoriesOf(service);

    rest('GET', '/shops/admin/categories', ADMIN, () => ({
      categories: categories().all().sort(bySortOrder),
    }));

    // Runs inside service.once because a second run would draw another randomUUID and store a
    // second category. The id and iconVersion come after the fields of the body, so they win over
    // them.
    rest('POST', '/shops/admin/categories', ADMIN, (call) =>
      service.once(call, () => ({
        category: categories().put({ ...readFields(call.body, CATEGORY), id: randomUUID(), iconVersion: 1 }),
      })),
    );

    // The two sets of changes do not overlap: readChanges covers the fields in CATEGORY, and
    // iconChanges covers the picture addresses, imageUrl and iconVersion.
    rest('PATCH', '/shops/admin/categories/:id', ADMIN, ({ params, body }) => {
      const category = categories().get(params.id ?? '');
      if (!category) throw new Refusal(404, 'CATEGORY_NOT_FOUND', NO_CATEGORY);
      return {
        category: categories().patch(category.id, {
          ...readChanges(body, CATEGORY),
          ...iconChanges(category, body),
        }),
      };
    });

    // Without a categoryId in the query, or with an empty one, the subcategories of the whole
    // market come back.
    rest('GET', '/shops/admin/subcategories', ADMIN, ({ query }) => ({
      subcategories: subcategories()
        .filter(({ categoryId }) => !query.categoryId || categoryId === query.categoryId)
        .sort(bySortOrder),
    }));

    rest('POST', '/shops/admin/subcategories', ADMIN, (call) =>
      service.once(call, () => {
        const categoryId = text(call.body, 'categoryId');
        // Checked before the put, so that no subcategory is stored under a category that does not
        // exist.
        if (!categories().get(categoryId)) throw new Refusal(404, 'CATEGORY_NOT_FOUND', NO_CATEGORY);
        return {
          subcategory: subcategories().put({ ...readFields(call.body, SHELF), id: randomUUID(), categoryId }),
        };
      }),
    );

    // SHELF has no categoryId, so this route renames, reorders or switches a subcategory but does
    // not move it to another category.
    rest('PATCH', '/shops/admin/subcategories/:id', ADMIN, ({ params, body }) => {
      const subcategory = subcategories().get(params.id ?? '');
      if (!subcategory) throw new Refusal(404, 'SUBCATEGORY_NOT_FOUND', NO_SUBCATEGORY);
      return { subcategory: subcategories().patch(subcategory.id, readChanges(body, SHELF)) };
    });

    rest('GET', '/shops/admin/products', ADMIN, ({ query }) => {
      // Products of removed or missing shops are dropped before paging. Dropped afterwards, they
      // would leave pages short and the pagination figures too high.
      const found = productsOf(service).filter(
        ({ shopId, categoryId }) =>
          (!query.shopId || shopId === query.shopId) &&
          (!query.categoryId || categoryId === query.categoryId) &&
          isStanding(service, shopId),
      );
      const { items, pagination } = pageOf(found, query);
      return { products: items.map((product) => forAdministrators(service, product)), pagination };
    });

    rest('POST', '/shops/admin/products', ADMIN, (call) =>
      service.once(call, () => {
        // The result is not needed here: newAdminProduct gets the whole call, and with it the same
        // body.
        reasonIn(call.body, 'adminActionReason');
        return { product: forAdministrators(service, newAdminProduct(service, call)) };
      }),
    );

    // The product is looked up and the reason read before the patch, so a refusal at either leaves
    // the record as it was. tellOwners then compares the record from before with the one that
    // patch returned.
    rest('PATCH', '/shops/admin/products/:id', ADMIN, (call) => {
      const product = productIn(service, call);
      const reason = reasonIn(call.body, 'adminActionReason');
      const changed = productsOf(service).patch(product.id, adminProductChanges(service, product, call));
      tellOwners(service, product, changed, reason);
      return { product: forAdministrators(service, changed) };
    });

    rest('DELETE', '/shops/admin/products/:id', ADMIN, (call) => {
      const reason = reasonIn(call.body);
      // A repeat, after an answer that got lost, finds the product gone already.
      if (!removedOf(service).get(call.params.id ?? '')) {
        // An id that is in neither collection gets here too, and productIn answers it with 404.
        // Only a product already among the removed ones skips this step, which also spares the
        // seller a second notice.
        removeProduct(service, call, productIn(service, call), reason);
      }
      return { message: say(call, REMOVED) };
    });
  },
};

/**
 * Readers shared by categories and subcategories. The same table serves creation through
 * readFields and edits through readChanges, so a field added here opens to both.
 */
const SHELF = {
  name: (body: Body) => text(body, 'name', 80),
  sortOrder: (body: Body) => number(body, 'sortOrder', { min: 0, whole: true }),
  isActive: (body: Body) => flag(body, 'isActive'),
};

const CATEGORY = {
  ...SHELF,
  icon: (body: Body) => optionalText(body, 'icon', 20),
  usageType: (body: Body) => choice(body, 'usageType', ['PRODUCTS', 'COURSES', 'BOTH']),
  iconEnabled: (body: Body) => flag(body, 'iconEnabled'),
};

/** A new version makes phones load the pictures again. */
function iconChanges(category: ShopCategory, body: Body): Partial<ShopCategory> {
  const icons = (['iconLightUrl', 'iconDarkUrl'] as const).filter((name) => name in body);
  const changes = Object.fromEntries(icons.map((name) => [name, optionalText(body, name) || null]));
  // An address that was never set counts as null, so clearing it again is no change.
  const changed = icons.some((name) => changes[name] !== (category[name] ?? null));
  // The older picture would otherwise come back in place of the one that was taken away.
  const cleared = changes.iconLightUrl === null;
  return {
    ...changes,
    ...(cleared && { imageUrl: undefined }),
    ...((changed || (cleared && category.imageUrl)) && { iconVersion: (category.iconVersion ?? 1) + 1 }),
  };
}

/**
 * A shop that cannot be found counts as not standing, just like a removed one.
 */
function isStanding(service: Service, shopId: string): boolean {
  const shop = shopsOf(service).get(shopId);
  return shop !== undefined && !isRemoved(shop);
}

/**
 * Answers a product of a removed shop as if it did not exist, in step with the product list, which
 * leaves such products out.
 */
function productIn(service: Service, { params }: Call): ProductRecord {
  const product = productsOf(service).get(params.id ?? '');
  if (!product || !isStanding(service, product.shopId)) {
    throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_PRODUCT);
  }
  return product;
}

const forAdministrators = (service: Service, product: ProductRecord): ProductRecord => ({
  ...published(service, product),
  adminActionContext: product.adminActionContext,
});

/**
 * Moves a product from the live collection to the removed ones, passes its transactions on to
 * disputeRemoved and tells the shop's owner.
 */
function removeProduct(
  service: Service,
  { account }: Call<'admin'>,
  product: ProductRecord,
  removalReason: string,
): void {
  // The copy is put before the live record goes, so the product is at no moment in neither
  // collection. The DELETE route looks for this copy to recognise a repeat.
  removedOf(service).put({
    ...product,
    removedBy: account.id,
    removedAt: service.clock.iso(),
    removalReason,
  });
  productsOf(service).remove(product.id);
  // Filtered by product alone, whatever state a transaction is in; which of them to act on is left
  // to disputeRemoved.
  const bought = transactionsOf(service).filter(({ productId }) => productId === product.id);
  disputeRemoved(service, bought, removalReason);
  const { ownerUserId } = shopsOf(service).get(product.shopId) ?? {};
  // Without a shop or an owner there is nobody to notify, but the removal itself stands.
  if (!ownerUserId) return;
  service.notify(ownerUserId, {
    type: 'shop_product_removed',
    title: PRODUCT_REMOVED,
    message: withReason(product.name, removalReason),
    shopId: product.shopId,
  });
}

/** Sellers hear of the changes in which a slip would cost them money. */
function tellOwners(service: Service, before: ProductRecord, after: ProductRecord, reason: string): void {
  // The order matters: the shop from before comes first, and the message about a move joins the
  // names in this order.
  const shops = [before, after].map(({ shopId }) => shopsOf(service).get(shopId));
  // A set, so an owner hears once when the shop stays the same or both shops are theirs. After a
  // move between two owners, both hear of it. A missing shop or owner adds nobody.
  const owners = new Set(shops.flatMap((shop) => shop?.ownerUserId ?? []));
  // Sends one notice to each owner for one kind of change. An edit of price, sale and shop
  // together therefore gives an owner three notices.
  const tell = (title: Words, what: Words | string) => {
    const message = withReason(what, reason);
    for (const owner of owners) {
      service.notify(owner, { type: 'shop_product_changed', title, message, productId: after.id });
    }
  };
  const { name } = after;
  if (before.price !== after.price) {
    const prices = [amountWords(before.price, 'TZS '), '→', amountWords(after.price, 'TZS ')];
    tell(NEW_PRICE, followed(`${name}:`, ...prices));
  }
  // Compares the combined state, not the two flags. If isAvailable is false already, switching
  // isActive off changes nothing for buyers and sends no notice.
  if (isSold(before) !== isSold(after)) tell(isSold(after) ? SOLD_AGAIN : NOT_SOLD, name);
  if (before.shopId !== after.shopId) {
    tell(OTHER_SHOP, `${name}: ${shops.map((shop) => shop?.name).join(' → ')}`);
  }
}

/**
 * Only an explicit false takes a product off sale; a record without these flags counts as sold.
 */
const isSold = ({ isActive, isAvailable }: ProductRecord) => isActive !== false && isAvailable !== false;

const NO_CATEGORY = {
  sw: 'Category hii haijapatikana.',
  en: 'This category was not found.',
  fr: 'Cette catégorie est introuvable.',
};
const NO_SUBCATEGORY = {
  sw: 'Subcategory hii haijapatikana.',
  en: 'This subcategory was not found.',
  fr: 'Cette sous-catégorie est introuvable.',
};
/**
 * Also the answer for a product that exists but belongs to a removed shop.
 */
const NO_PRODUCT = {
  sw: 'Bidhaa hii haijapatikana.',
  en: 'This product was not found.',
  fr: 'Ce produit est introuvable.',
};
/**
 * A repeated delete gets this answer as well, so the client need not tell the two cases apart.
 */
const REMOVED = {
  sw: 'Bidhaa imeondolewa sokoni, na muuzaji amejulishwa.',
  en: 'The product was taken off the market, and its seller has been told.',
  fr: 'Le produit a été retiré du marché et son vendeur en a été informé.',
};
const PRODUCT_REMOVED = {
  sw: 'Bidhaa yako imeondolewa',
  en: 'Your product has been removed',
  fr: 'Votre produit a été retiré',
};
const NEW_PRICE = {
  sw: 'Bei ya bidhaa yako imebadilishwa',
  en: 'Your product’s price was changed',
  fr: 'Le prix de votre produit a été modifié',
};
const NOT_SOLD = {
  sw: 'Mauzo ya bidhaa yako yamesimamishwa',
  en: 'Your product was taken off sale',
  fr: 'Votre produit a été retiré de la vente',
};
const SOLD_AGAIN = {
  sw: 'Bidhaa yako inauzwa tena',
  en: 'Your product is on sale again',
  fr: 'Votre produit est de nouveau en vente',
};
const OTHER_SHOP = {
  sw: 'Bidhaa imehamishiwa duka lingine',
  en: 'A product was moved to another shop',
  fr: 'Un produit a changé de boutique',
};
