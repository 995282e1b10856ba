/*
 * Runs the administrator's category list together with the form that creates and edits its
 * entries. A stored category is turned into form values by formOf, and detailsOf turns them back
 * into what the server takes. Pictures travel apart from the other fields, because an upload needs
 * the id of a category that exists: the record is saved first, then sendIcons uploads and writes
 * the addresses. Saved categories are put back into the loaded list in their sort order.
 */
import {
  adminCategoriesQuery,
  adminCreateShopCategory,
  adminUpdateShopCategory,
  type CategoryInput,
} from '@/api/adminShops';
import { withRecord } from '@/api/core/paging';
import type { ShopCategory } from '@/api/shops';
import { useRecordForm } from '@/components/admin/useRecordForm';
import { tell, tellFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { pickPictures, type PickedPicture } from '@/platform/pictures';

import { sendPicture } from './sendPicture';

export type Theme = 'light' | 'dark';

type CategoryForm = {
  name: string;
  icon: string;
  /**
   * Kept as text while it is edited; detailsOf makes the number, and an emptied input becomes 0.
   */
  sortOrder: string;
  isActive: boolean;
  /**
   * Two switches stand for the single usageType of the server: both on is BOTH, one alone is
   * PRODUCTS or COURSES.
   */
  forProducts: boolean;
  forCourses: boolean;
  iconEnabled: boolean;
  /** The icon of each theme: a new picture, null for none, undefined where it stays. */
  light?: PickedPicture | null;
  dark?: PickedPicture | null;
};

const EMPTY: CategoryForm = {
  name: '',
  icon: '',
  sortOrder: '0',
  isActive: true,
  forProducts: true,
  forCourses: false,
  iconEnabled: true,
};

/** Every category of products and courses, and the form that adds and changes them. */
export function useCategoriesDesk() {
  const { data, setData, ...reading } = useScreenQuery(adminCategoriesQuery);
  const focus = useFieldFocus<'name'>();
  const desk = useRecordForm({
    empty: EMPTY,
    // Missing values get the lenient reading: no isActive means active, no usageType means
    // products. BOTH differs from each single type, so it turns on both switches. The theme icons
    // stay undefined, which marks them as untouched.
    formOf: ({
      name,
      icon = '',
      sortOrder,
      isActive,
      usageType = 'PRODUCTS',
      iconEnabled,
    }: ShopCategory): CategoryForm => ({
      name,
      icon,
      sortOrder: String(sortOrder || 0),
      isActive: isActive !== false,
      forProducts: usageType !== 'COURSES',
      forCourses: usageType !== 'PRODUCTS',
      iconEnabled: iconEnabled !== false,
    }),
    // Removing an icon can go out with the other fields as null. A newly picked one cannot, since
    // it has no address before sendIcons has uploaded it.
    inputOf: (form) => ({
      ...detailsOf(form),
      ...(form.light === null && { iconLightUrl: null }),
      ...(form.dark === null && { iconDarkUrl: null }),
    }),
    create: (form, key) => adminCreateShopCategory(detailsOf(form), key),
    update: ({ id }, changes) => adminUpdateShopCategory(id, changes),
    complete: sendIcons,
    // The default lets a category be kept before the list has been read. Sorting again is needed
    // because an edit may have changed the category's place.
    keep: (category) =>
      setData((held = []) =>
        withRecord(held, category, 'last').sort((one, other) => one.sortOrder - other.sortOrder),
      ),
    reload: reading.reload,
    tellSaved: () => tell('lit.95477f7e6f', 'adminShops.categories.saved'),
    onFailure: tellFailure('adminShops.categories.category', 'adminShops.categories.notSaved'),
  });
  const { form, change, editing, run } = desk;

  function save() {
    if (form.name.trim().length < 2) {
      return focus.refuse('name', 'adminShops.categories.category', 'adminShops.categories.nameMissing');
    }
    // With both switches off detailsOf would fall through to PRODUCTS, so this case has to be
    // stopped before saving.
    if (!form.forProducts && !form.forCourses) {
      return tell('adminShops.categories.category', 'adminShops.categories.noUsage');
    }
    void desk.save();
  }

  return {
    ...desk,
    categories: data ?? [],
    reading,
    focus,
    save,
    /** What stands for the category in a theme. */
    iconOf(theme: Theme): string | null {
      // Undefined falls through to the stored icon, whereas null means that it was removed and
      // must show nothing, even while the server still has one.
      const chosen = form[theme];
      if (chosen !== undefined) return chosen?.uri ?? null;
      // The light theme falls back to the category's general image; the dark theme has no such
      // fallback.
      const stored = theme === 'light' ? (editing?.iconLightUrl ?? editing?.imageUrl) : editing?.iconDarkUrl;
      return stored || null;
    },
    pickIcon: (theme: Theme) =>
      run(
        theme,
        async () => {
          const [picture] = await pickPictures({ quality: 0.9, aspect: [1, 1] });
          // Choosing nothing leaves the form as it was. A chosen picture waits in the form and is
          // not uploaded before saving.
          if (picture) change({ [theme]: picture });
        },
        tellFailure('adminShops.categories.iconTitle', 'adminShops.categories.galleryFailed'),
      ),
  };
}

function detailsOf({ forProducts, forCourses, ...form }: CategoryForm): CategoryInput {
  return {
    name: form.name.trim(),
    icon: form.icon.trim(),
    sortOrder: Number(form.sortOrder),
    isActive: form.isActive,
    usageType: forProducts && forCourses ? 'BOTH' : forCourses ? 'COURSES' : 'PRODUCTS',
    iconEnabled: form.iconEnabled,
  };
}

/** The icons go together: an older one moves to where the new ones are kept. */
async function sendIcons(category: ShopCategory, { light, dark }: CategoryForm): Promise<ShopCategory> {
  // With neither icon touched, the second update is spared.
  if (light === undefined && dark === undefined) return category;
  const { id, iconLightUrl, imageUrl, iconDarkUrl = null } = category;
  const send = (theme: Theme, picture: PickedPicture) =>
    sendPicture('categories', id, picture, `category_${theme}_${Date.now()}.png`);
  // Both addresses are written even if one theme changed. With a new dark picture, no iconLightUrl
  // and imageUrl "a.png", the light icon becomes "a.png". The uploads run one after the other, and
  // if one fails this update is not sent.
  return adminUpdateShopCategory(id, {
    iconLightUrl: light
      ? await send('light', light)
      : light === null
        ? null
        : (iconLightUrl ?? imageUrl ?? null),
    iconDarkUrl: dark ? await send('dark', dark) : dark === null ? null : iconDarkUrl,
  });
}
