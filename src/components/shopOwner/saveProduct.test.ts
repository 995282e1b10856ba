/*
 * Runs saveProduct against a service kept in memory that can break off one chosen call, either
 * before its work is done or after it. The first test breaks each call of a save in both ways,
 * saves again where that failed, and then looks at what the service holds. The other two follow a
 * lost answer to an update and a lost answer to a creation. A fake editor carries the form and the
 * unfinished state from one save to the next, which is what lets a second save go on from the
 * first.
 */
import { uploadShopAsset } from '@/api/core/attachments';
import { ApiError } from '@/api/core/client';
import * as digital from '@/api/digitalProducts';
import * as shops from '@/api/shops';
import type { ShopProduct } from '@/api/shops';
import {
  accessCodesOf,
  emptyProductForm,
  formOfProduct,
  withoutDelivered,
  type ProductForm,
} from '@/rules/productForm';

import { saveProduct, type ProductSave, type Unfinished } from './saveProduct';

// The factory leaves this module with uploadShopAsset alone. The two modules below are mocked
// automatically, so their functions give undefined until startService puts work behind them.
jest.mock('@/api/core/attachments', () => ({ uploadShopAsset: jest.fn() }));
jest.mock('@/api/digitalProducts');
jest.mock('@/api/shops');

/** How a call breaks off: before it is carried out, or after it, on the way back. */
type Fault = { call: number; lost: boolean };

/** A service that keeps products as the real one does, and breaks off one call. */
function startService() {
  // All of this belongs to one service, so each startService begins empty. The mocks are shared,
  // though: the newest service takes them over, and a former one gets no more calls.
  const products = new Map<string, ShopProduct>();
  const codes = new Map<string, string[]>();
  const pictures = new Set<string>();
  // From the key of a creation to the id it was given, which is how a repeated creation is
  // recognised.
  const answers = new Map<string, string>();
  // Counts products and pictures together: after product "p0", the picture "a" is stored as "a/1".
  let next = 0;
  let calls = 0;
  let fault: Fault | null = null;

  /** Lets a call through, unless it is the one that breaks off. */
  const serve =
    <Arguments extends unknown[], Answer>(work: (...given: Arguments) => Answer) =>
    async (...given: Arguments): Promise<Answer> => {
      // The count goes up with each call, whether it breaks off or not, and starts at 0. Without a
      // fault the comparison is with undefined, so nothing breaks.
      const broken = fault?.call === calls++;
      // Not carried out: it throws before the work, so the service stays as it was.
      if (broken && !fault?.lost) throw new TypeError('Network request failed');
      const answer = work(...given);
      // Answer lost: the work above has already changed the service, yet the caller sees the same
      // error as before.
      if (broken) throw new TypeError('Network request failed');
      return answer;
    };

  // Keeps listingAmount equal to the price when a price is sent, and leaves it alone otherwise. A
  // product that is gone gives a 404, not a new record.
  const change = (id: string, fields: Partial<ShopProduct>) => {
    const product = products.get(id);
    if (!product) throw new ApiError('gone', 404, {});
    const changed = { ...product, ...fields, listingAmount: fields.price ?? product.listingAmount };
    products.set(id, changed);
    return changed;
  };
  // Adding codes also marks the product as ready at version 1. That is what saveProduct reads to
  // decide that a product delivers something and must be kept, not deleted.
  const addCodes = (id: string, added: string[]) => {
    codes.set(id, [...new Set([...(codes.get(id) ?? []), ...added])]);
    change(id, { digitalConfigurationStatus: 'READY', digitalCurrentVersion: 1 });
  };

  jest.mocked(shops.createMyShopProduct).mockImplementation(
    serve((input, key) => {
      // A known key gives back the product as it was first stored and ignores the new input, so
      // later edits reach it only through an update. If that product has been deleted, the key
      // creates a new one.
      const known = products.get(answers.get(key) ?? '');
      if (known) return known;
      const id = `p${next++}`;
      answers.set(key, id);
      products.set(id, { ...input, id, shopId: 's', listingAmount: input.price });
      if (input.digitalConfig?.accessCodes) addCodes(id, input.digitalConfig.accessCodes);
      return products.get(id)!;
    }),
  );
  jest.mocked(shops.updateMyShopProduct).mockImplementation(serve(change));
  jest.mocked(shops.deleteMyShopProduct).mockImplementation(serve((id) => void products.delete(id)));
  jest.mocked(shops.getMyShopProducts).mockImplementation(serve(() => [...products.values()]));
  jest
    .mocked(shops.cleanupMyShopAssets)
    .mockImplementation(serve((_id, urls) => urls.forEach((url) => pictures.delete(url))));
  jest.mocked(uploadShopAsset).mockImplementation(
    serve(({ uri }) => {
      // The same picture sent twice gets two addresses, while the part before the slash still
      // tells which picture it was.
      const url = `${uri}/${next++}`;
      pictures.add(url);
      return { url, path: url, size: 1 };
    }),
  );
  jest
    .mocked(digital.addDigitalAccessCodes)
    .mockImplementation(serve(({ productId, codes: added }) => addCodes(productId, added)));
  jest
    .mocked(digital.uploadDigitalProductFile)
    .mockImplementation(
      serve(
        ({ productId }) =>
          void change(productId, { digitalConfigurationStatus: 'READY', digitalCurrentVersion: 1 }),
      ),
    );

  return {
    products,
    codes,
    pictures,
    // Starts the count anew, so call numbers are relative to this moment. The function it gives
    // back reads the count later, after the save has run.
    breakOff(at: Fault | null) {
      calls = 0;
      fault = at;
      return () => calls;
    },
  };
}

/**
 * Not remote, so sendPictures has to upload it.
 */
const picture = (uri: string) => ({ key: uri, uri, remote: false });
const FORMS: Record<string, Partial<ProductForm>> = {
  plain: {},
  'with pictures': { pictures: [picture('a'), picture('b')] },
  'with codes and a picture': {
    productType: 'DIGITAL',
    deliveryMethod: 'ACCESS_CODE',
    accessCodesText: 'K1\nK2',
    pictures: [picture('a')],
  },
  'with a file and a picture': {
    productType: 'DIGITAL',
    deliveryMethod: 'FILE',
    digitalFile: { uri: 'f', name: 'f.pdf' },
    pictures: [picture('a')],
  },
};

/**
 * One to one with TZS, so a price of 500 is still 500 in the form.
 */
const formOf = (product: ShopProduct) =>
  formOfProduct(product, { currency: 'TZS', localPerTzs: 1, toLocal: (amount) => amount });

/** A seller's screen, as far as saving needs it. */
function openEditor(fields: Partial<ProductForm>) {
  // Each save spreads this state afresh, so whatever the callbacks wrote during one save is the
  // input of the next.
  const state = {
    form: { ...emptyProductForm(), name: 'Kamusi', description: 'Maneno', price: '500', ...fields },
    editing: null as ShopProduct | null,
    opened: null as ProductForm | null,
    unfinished: {} as Unfinished,
  };
  const save = () =>
    saveProduct({
      ...state,
      storeType: 'RETAIL',
      formOf,
      onProgress: () => {},
      onDelivered: (delivered) => (state.form = withoutDelivered(state.form, delivered)),
      onUnfinished: (unfinished) => (state.unfinished = unfinished),
      onKept: (product) => Object.assign(state, { editing: product, opened: formOf(product) }),
    } satisfies ProductSave);
  return { state, save };
}

test.each(Object.keys(FORMS))(
  'whichever call of a save breaks off, the next one ends with one whole product: %s',
  async (kind) => {
    const fields = FORMS[kind]!;
    // A run without a fault tells how many calls this kind of form needs. Four calls, for
    // instance, make eight broken runs below.
    const whole = startService();
    const count = whole.breakOff(null);
    await openEditor(fields).save();
    const calls = count();

    for (let call = 0; call < calls; call++) {
      for (const lost of [false, true]) {
        const service = startService();
        const { state, save } = openEditor(fields);
        service.breakOff({ call, lost });
        // A broken call need not fail the save: when the update arrived and only its answer was
        // lost, saveProduct finds the stored product and returns it.
        const saved = await save().catch(() => null);
        service.breakOff(null);
        if (!saved) {
          // The seller mends the price before trying again.
          state.form = { ...state.form, price: '600' };
          // The new price tells the outcomes apart: 600 shows that the second save reached the
          // product, 500 that the first one was enough.
          await save();
        }

        // Stands on both sides of the comparisons, so a failure names the case that caused it.
        const about = `${kind}, call ${call}, ${lost ? 'answer lost' : 'not carried out'}`;
        const [product, ...others] = service.products.values();
        expect({ about, others }).toEqual({ about, others: [] });
        expect({ about, ...product }).toMatchObject({ about, isActive: true, price: saved ? 500 : 600 });
        // Cuts "a/1" back to "a", which checks that no picture is missing, doubled or out of
        // order.
        const shown = (product?.imageUrls ?? []).map((url) => url.split('/')[0]);
        expect({ about, shown }).toEqual({ about, shown: (fields.pictures ?? []).map(({ uri }) => uri) });
        // What the product shows must still be stored: the clean-up after a failure may not take a
        // picture that is in use.
        expect(product?.imageUrls?.every((url) => service.pictures.has(url))).toBe(true);
        const codes = service.codes.get(product!.id) ?? [];
        expect({ about, codes }).toEqual({ about, codes: accessCodesOf(fields.accessCodesText ?? '') });
      }
    }
  },
);

test('a change whose answer got lost is saved, with the pictures that it sent, and sends no code twice', async () => {
  const service = startService();
  const { state, save } = openEditor(FORMS['with codes and a picture']!);
  // An ordinary success does not call onKept, so the test itself turns the new product into the
  // one being edited.
  state.editing = await save();
  state.opened = formOf(state.editing);
  state.form = { ...state.form, accessCodesText: 'K3', pictures: [picture('new')] };
  // The codes arrive, the picture too; the answer of the last call gets lost.
  service.breakOff({ call: 2, lost: true });
  // Call 0 adds the code, call 1 uploads the picture, call 2 is the update. The save then reads
  // the product back, sees its changes there and succeeds.
  const saved = await save();
  expect(state.form.accessCodesText).toBe('');
  const [product] = service.products.values();
  expect(saved).toEqual(product);
  expect(product?.imageUrls?.every((url) => service.pictures.has(url))).toBe(true);
});

test('what was changed after a creation without an answer is never told as saved before it is', async () => {
  const service = startService();
  const { state, save } = openEditor({});
  // The product is stored, but the editor knows only the key of its creation.
  service.breakOff({ call: 0, lost: true });
  await expect(save()).rejects.toThrow();
  state.form = { ...state.form, freeShipping: true };
  // The same creation again, then the update, which does not get through.
  service.breakOff({ call: 1, lost: false });
  // The repeated creation returns the product without free shipping, so the save must fail here
  // and not pass that product off as saved. Having no pictures and no delivery, the product is
  // then deleted, and the last save creates it anew.
  await expect(save()).rejects.toThrow();
  service.breakOff(null);
  expect(await save()).toMatchObject({ freeShipping: true });
  expect(service.products.size).toBe(1);
});
