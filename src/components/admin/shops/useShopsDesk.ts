/*
 * Manages the marketplace's shops: a paged list, the form for creating and editing, and the
 * transfer and deletion of a shop. A creation may name its owner by id or phone number, which save
 * resolves through findOwner before the record is sent; later the owner changes through transfer
 * alone. The logo follows the saved record, because its upload needs the shop's id. Each
 * successful act also updates the loaded pages, so the list agrees without waiting for a new read.
 */
import { useState } from 'react';

import {
  adminCreateShop,
  adminDeleteShop,
  adminGetShopsPage,
  adminTransferShopOwnership,
  adminUpdateShop,
  type ShopInput,
} from '@/api/adminShops';
import { withRecord } from '@/api/core/paging';
import type { RegisteredUser } from '@/api/registeredUsers';
import type { Shop, StoreType } from '@/api/shops';
import { useRecordForm } from '@/components/admin/useRecordForm';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenPages } from '@/hooks/useScreenPages';
import { showAlert } from '@/platform/alerts';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import { SHORTEST_REASON } from '@/rules/adminLimits';

import { sendPicture } from './sendPicture';
import { findOwner } from './useOwner';

type ShopForm = {
  name: string;
  description: string;
  phone: string;
  location: string;
  /**
   * While a shop is being created this holds whatever was typed, an id or a phone number; save
   * replaces it with the id that was found.
   */
  ownerUserId: string;
  storeType: StoreType;
  /**
   * A day as YYYY-MM-DD, or empty for none; dayOf and endOf translate between it and the stored
   * moment.
   */
  rentDate: string;
  rentStatus: NonNullable<Shop['rentStatus']>;
  isActive: boolean;
  /**
   * Why a shop is closed. It is sent while isActive is false.
   */
  policyReason: string;
  isVerified: boolean;
  rentExempt: boolean;
  logo: PickedPicture | null;
};

/**
 * A new shop starts as verified and exempt from rent, unlike a stored one, for which formOf takes
 * a missing flag as false.
 */
const EMPTY: ShopForm = {
  name: '',
  description: '',
  phone: '',
  location: '',
  ownerUserId: '',
  storeType: 'RETAIL',
  rentDate: '',
  rentStatus: 'trial',
  isActive: true,
  policyReason: '',
  isVerified: true,
  rentExempt: true,
  logo: null,
};

/** The shops of the marketplace, page by page. */
export const useAdminShops = () =>
  useScreenPages(
    { queryKey: ['adminShops'], queryFn: () => adminGetShopsPage() },
    {
      ask: (cursor: string) => adminGetShopsPage({ cursor }),
      // Null tells the paging that there is no further page.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ items }) => items,
    },
  );

/** The shops with their form, and all else that an administrator does about them. */
export function useShopsDesk() {
  const { rows: shops, setData, ...reading } = useAdminShops();
  const focus = useFieldFocus<
    'name' | 'description' | 'location' | 'phone' | 'ownerUserId' | 'rentDate' | 'policyReason'
  >();
  const [deleted, setDeleted] = useState<Shop | null>(null);
  // Serves both the form's saving and the transfer, so each puts the server's record into the list
  // in the same way.
  const keep = (shop: Shop) => setData((held) => held && { ...held, items: withRecord(held.items, shop) });
  const desk = useRecordForm({
    empty: EMPTY,
    formOf,
    // The owner and the store type are missing here on purpose: an update does not carry them. The
    // closing reason joins in when the shop is inactive.
    inputOf: (form) => ({
      ...detailsOf(form),
      ...(!form.isActive && { policyReason: form.policyReason.trim() }),
      // A creation does not take it.
      rentPaidUntil: endOf(form.rentDate),
    }),
    together: [['isActive', 'policyReason']],
    // Built from the form itself and not from inputOf, which leaves out the paid-until date and
    // the closing reason. An empty owner is omitted rather than sent as an empty string.
    create: (form, key) =>
      adminCreateShop(
        {
          ...detailsOf(form),
          storeType: form.storeType,
          ...(form.ownerUserId && { ownerUserId: form.ownerUserId }),
        },
        key,
      ),
    update: ({ id }, changes) => adminUpdateShop(id, changes),
    // The shop exists by now, so its id can be used for the upload. Without a new logo the saved
    // record passes through and no second update is made.
    complete: async (shop, { logo }) =>
      logo
        ? adminUpdateShop(shop.id, {
            logoUrl: await sendPicture('shops', shop.id, logo, `shop_${Date.now()}.jpg`),
          })
        : shop,
    keep,
    reload: reading.reload,
    tellSaved: () => tell('lit.95477f7e6f', 'adminShops.shops.saved'),
    onFailure: tellFailure('adminShops.shops.shop', 'adminShops.shops.notSaved'),
  });
  const { form, opened, change, editing, renew, reset, run } = desk;

  function save() {
    const title = 'adminShops.shops.shop';
    const short = (['name', 'description', 'location'] as const).find(
      (field) => form[field].trim().length < 2,
    );
    if (short) return focus.refuse(short, title, 'adminShops.shops.incomplete');
    // Everything but digits is dropped before counting: "(09) 123-45" has seven digits and is
    // refused, however long it looks.
    if (form.phone.replace(/\D/g, '').length < 9) return focus.refuse('phone', title, 'lit.9215fe6eda');
    // The exact shape matters because endOf appends the time straight to this text. An empty date
    // is allowed and is sent as null.
    if (form.rentDate && !/^\d{4}-\d{2}-\d{2}$/.test(form.rentDate)) {
      return focus.refuse('rentDate', title, 'adminShops.shops.invalidDate');
    }
    // A shop that stays closed keeps the reason that it has.
    const closes = opened.isActive || opened.policyReason !== form.policyReason;
    // Closing an open shop, or rewording the reason of a closed one, needs a long enough reason; a
    // closed shop with an old short reason can still have its phone changed. A new shop is passed
    // over, since its creation sends no reason.
    if (
      editing &&
      !form.isActive &&
      closes &&
      form.policyReason.trim().length < SHORTEST_REASON.shopsAndProducts
    ) {
      return focus.refuse('policyReason', title, 'adminShops.shops.policyReasonShort');
    }
    const owner = form.ownerUserId.trim();
    // No lookup is needed when editing, as the update leaves the owner out, nor when the owner is
    // blank.
    if (editing || !owner) return void desk.save();
    void run(
      'save',
      async () => {
        const found = await findOwner(owner);
        if (!found) return () => focus.refuse('ownerUserId', title, 'adminShops.shops.nobody');
        // The found id is passed in directly because the form state still holds what was typed.
        // Saving is handed back as the outcome, so it is not nested in the lookup.
        return () => void desk.save({ ...form, ownerUserId: found.id });
      },
      tellFailure(title, 'adminShops.shops.notSaved'),
    );
  }

  function transfer(shop: Shop, newOwner: RegisteredUser, reason: string, onDone: () => void) {
    // Defined ahead of the question but run by its confirming button; cancelling sends nothing and
    // leaves the card's fields filled.
    const act = () =>
      run(
        'transfer',
        async () => {
          const { shop: transferred, transferredProducts } = await adminTransferShopOwnership(
            shop.id,
            newOwner.id,
            reason,
          );
          // The list and the form desk both receive the transferred record, so neither goes on
          // with the former owner. The card's fields are cleared after that, and a failed request
          // reaches none of these steps.
          keep(transferred);
          renew(transferred);
          onDone();
          return () =>
            showAlert(
              localizedCopy('adminShops.shops.transferred'),
              localizedCopy('adminShops.shops.transferredProducts', { v0: transferredProducts }),
            );
        },
        tellFailure('adminShops.shops.transferTitle', 'adminShops.shops.notTransferred'),
      );
    showAlert(
      localizedCopy('adminShops.shops.transferQuestion'),
      localizedCopy('tpl.ef13412298', { v0: shop.name, v1: newOwner.fullName ?? '' }),
      [
        { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
        { text: localizedCopy('adminShops.shops.transferAnswer'), onPress: act },
      ],
    );
  }

  const remove = ({ id }: Shop, reason: string) =>
    run(
      'delete',
      async () => {
        const message = await adminDeleteShop(id, reason);
        // Takes the shop out of the pages already held, so it vanishes before the reload is back.
        setData((held) => held && { ...held, items: held.items.filter((shop) => shop.id !== id) });
        // It may also stand on a later page.
        void reading.reload();
        setDeleted(null);
        // The form is emptied if it shows the deleted shop; work on another one is left alone.
        if (editing?.id === id) reset();
        return () => showAlert(localizedCopy('adminShops.shops.deleted'), message);
      },
      tellFailure('adminShops.shops.deleteTitle', 'adminShops.shops.notDeleted'),
    );

  return {
    ...desk,
    shops,
    reading,
    focus,
    save,
    logo: form.logo?.uri ?? editing?.logoUrl,
    pickLogo: () =>
      run(
        'logo',
        async () => {
          const [logo] = await pickPictures({ quality: 0.82, aspect: [1, 1] });
          // Closing the gallery without a choice keeps the logo picked before.
          if (logo) change({ logo });
        },
        tellFailure('adminShops.shops.logo', 'adminShops.categories.galleryFailed'),
      ),
    transfer,
    /** The shop whose end is being asked about. */
    deleted,
    askToDelete: setDeleted,
    remove,
  };
}

/**
 * Holds just what creation and update share. The owner, store type, closing reason and rent date
 * are added by the caller that may send them.
 */
const detailsOf = (form: ShopForm): ShopInput => ({
  name: form.name.trim(),
  description: form.description.trim(),
  phone: form.phone.trim(),
  location: form.location.trim(),
  isActive: form.isActive,
  isVerified: form.isVerified,
  rentExempt: form.rentExempt,
  rentStatus: form.rentStatus,
});

const formOf = (shop: Shop): ShopForm => ({
  name: shop.name,
  description: shop.description ?? '',
  phone: shop.phone ?? '',
  location: shop.location ?? '',
  ownerUserId: shop.ownerUserId ?? '',
  storeType: shop.storeType,
  rentDate: dayOf(shop),
  rentStatus: shop.rentStatus ?? 'trial',
  isActive: shop.isActive !== false,
  policyReason: shop.policyReason ?? '',
  isVerified: shop.isVerified === true,
  rentExempt: shop.rentExempt === true,
  logo: null,
});

/**
 * The first ten characters of an ISO time are its day, which is the shape that the form's check
 * expects; a shop without a date gives an empty text.
 */
export const dayOf = ({ rentPaidUntil }: Shop) => rentPaidUntil?.slice(0, 10) ?? '';

/** Who is meant stands after the id, for most ids say nothing. */
export const ownerOf = ({ ownerUserId, ownerName }: Shop) =>
  [ownerUserId, ownerName].filter(Boolean).join(' • ');

/** The last moment of a day; null for none. */
const endOf = (day: string) => (day ? `${day}T23:59:59.000Z` : null);
