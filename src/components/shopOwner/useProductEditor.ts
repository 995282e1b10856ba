import { useState } from 'react';

import { isRefusal } from '@/api/core/client';
import { getDigitalProductSettings, getSellerDigitalProductStats } from '@/api/digitalProducts';
import { getShopSubcategories, type ShopCategory, type ShopProduct, type StoreType } from '@/api/shops';
import { localizedCopy } from '@/content/localizedCopy';
import { tell } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import {
  changesDelivery,
  detailsFault,
  digitalFault,
  emptyProductForm,
  formOfProduct,
  lacksFile,
  withoutDelivered,
  type ProductFault,
  type ProductForm,
  type ProductStep,
} from '@/rules/productForm';
import { changedSince } from '@/rules/records';

import { saveProduct, type Unfinished } from './saveProduct';

type ProductEditorOptions = {
  storeType: StoreType;
  /** Those that are switched on. */
  categories: ShopCategory[];
  /** Those of the shop, as the service has them. */
  products: readonly ShopProduct[];
  onSaved(product: ShopProduct): void;
  /** The product may be gone, or stand otherwise than the list says. */
  onRefused(): void;
  scrollToTop(): void;
};

export type ProductEditor = ReturnType<typeof useProductEditor>;

/** The form in which a seller lists a product, or changes one: step by step, and saved as a whole. */
export function useProductEditor({
  storeType,
  categories,
  products,
  onSaved,
  onRefused,
  scrollToTop,
}: ProductEditorOptions) {
  const { t } = useContentConfig();
  const money = useUserCurrency();
  const { busy, run } = useAction();
  const [form, setForm] = useState(emptyProductForm);
  const [opened, setOpened] = useState<ProductForm | null>(null);
  const [editing, setEditing] = useState<ShopProduct | null>(null);
  const [unfinished, setUnfinished] = useState<Unfinished>({});
  const [step, setStep] = useState<ProductStep>('type');
  const [error, setError] = useState('');
  const [progress, setProgress] = useState(0);

  const settings = useScreenQuery({
    queryKey: ['digital product settings'],
    queryFn: getDigitalProductSettings,
    forEverybody: true,
  });
  const digital = form.productType === 'DIGITAL';
  const { data: stats } = useScreenQuery({
    queryKey: ['digital product stats', editing?.id],
    queryFn: () => getSellerDigitalProductStats(editing!.id),
    enabled: editing !== null && digital,
  });

  // A category that was switched off meanwhile is no longer chosen.
  const category = categories.find(({ id }) => id === form.categoryId);
  const subcategories = useScreenQuery({
    queryKey: ['shop subcategories', category?.id],
    queryFn: async () =>
      (await getShopSubcategories(category!.id)).filter(({ isActive }) => isActive !== false),
    enabled: Boolean(category),
    forEverybody: true,
  });
  const offered = subcategories.data ?? [];
  // Nobody moves an existing product to another place but its owner.
  const subcategory =
    offered.find(({ id }) => id === form.subcategoryId) ?? (editing ? undefined : offered[0]);
  // Where it is it may stay, also after the operators have switched the category off.
  const staysInPlace = editing !== null && editing.categoryId === form.categoryId;

  const change = (fields: Partial<ProductForm>) => setForm((before) => ({ ...before, ...fields }));
  const open = (next: ProductStep) => {
    setError('');
    setStep(next);
    scrollToTop();
  };

  function start(next: ProductForm, product: ShopProduct | null, firstStep: ProductStep) {
    setForm(next);
    setOpened(product && next);
    setEditing(product);
    setUnfinished({});
    open(firstStep);
  }
  const reset = () => start(emptyProductForm(settings.data?.defaultDownloadLimit), null, 'type');

  const formOf = (product: ShopProduct) => formOfProduct(product, money);

  // Buyers, administrators and the seller's other phone change the product, too: what was not typed here follows.
  const newest = products.find(({ id }) => id === editing?.id);
  const [followed, setFollowed] = useState(newest);
  if (newest !== followed) {
    setFollowed(newest);
    const stored = newest && formOf(newest);
    if (stored && opened) {
      setForm({ ...stored, ...changedSince(opened, form) });
      setOpened(stored);
      setEditing(newest);
    }
  }

  function edit(product: ShopProduct) {
    const stored = formOf(product);
    if (!stored) {
      void money.renewRate();
      return showAlert(localizedCopy('lit.d4675d0ed6'), localizedCopy('deep.cac884992162'));
    }
    start(stored, product, 'details');
  }

  function refuse({ step: at, copy, text, value, words }: ProductFault) {
    setStep(at);
    setError(words ?? (text ? t(text, { count: value }) : localizedCopy(copy!, { v0: value })));
    scrollToTop();
  }

  function continueDetails() {
    const fault = detailsFault(form, storeType);
    if (fault) return refuse(fault);
    open(digital ? 'digital' : 'media');
  }

  /** Without the operators' settings only what they do not concern can be saved. */
  function deliveryFault(): ProductFault | null {
    if (settings.data) return digitalFault(form, settings.data, editing);
    if (opened && !changesDelivery(form, opened) && !lacksFile(form, editing)) return null;
    void settings.reload();
    return { step: 'digital', copy: 'deep.bb158e900af0' };
  }

  function continueDigital() {
    const fault = deliveryFault();
    if (fault) return refuse(fault);
    open('media');
  }

  function placeFault(): ProductFault | null {
    if (subcategory || staysInPlace) return null;
    return { step: category ? 'subcategory' : 'category', copy: 'deep.3017983a001c' };
  }

  function save() {
    const fault = placeFault() ?? detailsFault(form, storeType) ?? (digital ? deliveryFault() : null);
    if (fault) return refuse(fault);
    setError('');
    void run(
      'save',
      async () => {
        try {
          const product = await saveProduct({
            form: { ...form, subcategoryId: subcategory?.id ?? '' },
            storeType,
            editing,
            opened,
            formOf,
            unfinished,
            onProgress: setProgress,
            onDelivered(delivered) {
              setForm((now) => withoutDelivered(now, delivered));
              // The file is there, whatever becomes of the rest.
              if (delivered.digitalFile) setEditing((held) => held && withNewVersion(held));
            },
            onUnfinished: setUnfinished,
            onKept(product) {
              setEditing(product);
              setOpened(formOf(product));
            },
          });
          onSaved(product);
          reset();
        } finally {
          setProgress(0);
        }
        return () => tell('lit.95477f7e6f', 'lit.6b3e5d9fa6');
      },
      (failure) => {
        if (isRefusal(failure)) onRefused();
        const message = messageOf(failure) || localizedCopy('deep.67014f8b2b08');
        setError(message);
        showAlert(localizedCopy('lit.d4675d0ed6'), message);
        return scrollToTop;
      },
    );
  }

  return {
    form,
    change,
    editing,
    /** What buyers get as a file. There is none when that of an earlier save never arrived. */
    fileName:
      form.digitalFile?.name ??
      t(
        lacksFile(form, editing)
          ? 'digitalProducts.seller.noFileSelected'
          : 'digitalProducts.seller.keepCurrentFile',
      ),
    /** What the service may hold already cannot become another kind of thing. */
    locked: editing !== null || unfinished.creation !== undefined,
    storeType,
    categories,
    category,
    subcategories: { ...subcategories, offered },
    subcategory,
    settings,
    stats,
    step,
    open,
    error,
    setError,
    progress,
    saving: busy !== null,
    money,
    reset,
    edit,
    continueDetails,
    continueDigital,
    save,
  };
}

const withNewVersion = (product: ShopProduct): ShopProduct => ({
  ...product,
  digitalCurrentVersion: (product.digitalCurrentVersion ?? 0) + 1,
});
