/*
 * Loads the signed-in owner's shop and holds the edits that are not saved yet: typed texts and
 * picked pictures, each laid over the stored values. A save checks the texts, uploads new
 * pictures, sends the changes in one update, and puts the returned shop in place of the loaded
 * one. Pausing goes its own way, with a question first and an action of its own, so it neither
 * sends nor clears unsaved edits.
 */
import { useState } from 'react';

import { uploadShopAsset } from '@/api/core/attachments';
import { getMyShopSummary, updateMyShop, type Shop } from '@/api/shops';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tell, tellFailure, useToldFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useReloadOnNotice } from '@/hooks/useReloadOnNotice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';
import { changedSince } from '@/rules/records';

export type ShopText = 'name' | 'description' | 'phone' | 'location';
type ShopPicture = 'logo' | 'cover';

/**
 * The aspect is handed to the picker. The prefix names a picture that comes without a file name,
 * as "shop_cover_", the time in milliseconds and ".jpg".
 */
const PICTURES: Record<ShopPicture, { aspect: [number, number]; prefix: string; title: CopyKey }> = {
  logo: { aspect: [1, 1], prefix: 'shop', title: 'lit.7f99dcc3e7' },
  cover: { aspect: [16, 6], prefix: 'shop_cover', title: 'lit.f947fc3a29' },
};

/** The shop of whoever is signed in, and all that its owner changes of it. */
export function useMyShop() {
  const { currentUser } = useAuth();
  const summary = useScreenQuery({
    queryKey: ['my shop', userKeyOf(currentUser)],
    queryFn: getMyShopSummary,
  });
  const { data, error, reload, setData } = summary;
  // A notice whose kind starts with "shop_" loads the shop again; typed texts survive that, since
  // they are kept apart.
  useReloadOnNotice(/^shop_/, reload);
  // Without a shop to show, the page itself says so.
  useToldFailure(data ? error : null, 'lit.b831bb3a42', 'deep.852003c78b96');
  const shop = data?.shop ?? null;
  const replaceShop = (changed: Shop) => setData((held) => held && { ...held, shop: changed });

  const saving = useAction();
  const pausing = useAction();
  const fields = useFieldFocus<ShopText>();
  // Only what the owner has changed: everything else shows what the service says.
  const [typed, setTyped] = useState<Partial<Record<ShopText, string>>>({});
  const [picked, setPicked] = useState<Partial<Record<ShopPicture, PickedPicture>>>({});
  const [progress, setProgress] = useState(0);
  // An emptied field is an empty string, which ?? lets through, so it stays empty and does not
  // jump back to the stored text.
  const textOf = (field: ShopText) => typed[field] ?? shop?.[field] ?? '';

  const pick = (kind: ShopPicture) =>
    saving.read(
      'pick',
      async () => {
        // When nothing is picked, the picture chosen before stays.
        const [picture] = await pickPictures({ quality: 0.9, aspect: PICTURES[kind].aspect });
        if (picture) setPicked((before) => ({ ...before, [kind]: picture }));
      },
      tellFailure(PICTURES[kind].title, 'deep.3fa15ca4e6e7'),
    );

  function save() {
    if (!shop) return;
    // Checks and update both use the trimmed texts, so a name of blanks counts as empty.
    const texts = {
      name: textOf('name').trim(),
      description: textOf('description').trim(),
      location: textOf('location').trim(),
      phone: textOf('phone').trim(),
    };
    // Finds the first field in this order with fewer than two characters, so only one is refused
    // at a time; the phone is looked at after these.
    const short = (['name', 'description', 'location'] as const).find((field) => texts[field].length < 2);
    if (short) return fields.refuse(short, 'lit.b831bb3a42', 'lit.ab1216be88');
    // Counts digits only, whatever stands between them: "0712 345" has seven and is refused.
    if (texts.phone.replace(/\D/g, '').length < 9)
      return fields.refuse('phone', 'lit.b831bb3a42', 'lit.9215fe6eda');

    // Remembers the edits as they were when the save began. If the name was "Duka" then and reads
    // "Duka 2" when the answer comes, "Duka 2" stays as an unsaved edit.
    const sent = typed;
    void saving.run(
      'save',
      async () => {
        try {
          const changes = changedSince<Partial<Shop>>(shop, texts);
          // Pictures go before the update, because it carries their addresses. If an upload fails,
          // the update is not sent, so no text is saved either.
          if (picked.logo) changes.logoUrl = await upload(shop, 'logo', picked.logo);
          if (picked.cover) changes.coverImageUrl = await upload(shop, 'cover', picked.cover);
          replaceShop(await updateMyShop(changes));
        } finally {
          // Also after a failure, so that no half-filled progress remains.
          setProgress(0);
        }
        // Reached only after a successful update. After a failure the picked pictures and typed
        // texts are still there for another try.
        setPicked({});
        // What was typed while it was being saved is not saved yet.
        setTyped((now) => changedSince(sent, now));
        return () => tell('lit.95477f7e6f', 'lit.8b3aab38f6');
      },
      tellFailure('lit.b831bb3a42', 'deep.460de79c6c62'),
    );
  }

  async function upload({ id }: Shop, kind: ShopPicture, picture: PickedPicture): Promise<string> {
    const { url } = await uploadShopAsset({
      kind: 'shops',
      entityId: id,
      scope: 'owner',
      ...picture,
      fileName: picture.fileName ?? `${PICTURES[kind].prefix}_${Date.now()}.jpg`,
      contentType: picture.mimeType,
      // Turns a share into whole per cent, 0.456 into 46. With two pictures it runs through twice,
      // once for each.
      onProgress: (sent) => setProgress(Math.round(sent.progress * 100)),
    });
    return url;
  }

  function togglePause() {
    if (!shop) return;
    // The wanted state is fixed before the question is put, so the wording of the alert and the
    // change it leads to agree.
    const paused = !shop.ownerPaused;
    const change = () =>
      pausing.run(
        'pause',
        async () => {
          // The message afterwards follows the state that the service returned, not the one that
          // was asked for.
          const changed = await updateMyShop({ ownerPaused: paused });
          replaceShop(changed);
          return () =>
            tell('lit.b831bb3a42', changed.ownerPaused ? 'deep.6d73ea175b34' : 'deep.697f7fd22f42');
        },
        tellFailure('lit.b831bb3a42', 'deep.ee02131e1f4f'),
      );
    showAlert(
      localizedCopy(paused ? 'deep.d1dd0c9e0694' : 'deep.8ff91f2d94e8'),
      localizedCopy(paused ? 'deep.bef4ded47d5b' : 'deep.d868f82b6810'),
      [
        { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
        paused
          ? { text: 'SIMAMISHA', style: 'destructive', onPress: change }
          : { text: 'WASHA', onPress: change },
      ],
    );
  }

  return {
    ...summary,
    shop,
    fields,
    textOf,
    // Called with a field, gives the handler for its input; the other typed fields are carried
    // over.
    type: (field: ShopText) => (text: string) => setTyped((before) => ({ ...before, [field]: text })),
    logo: picked.logo?.uri ?? shop?.logoUrl,
    cover: picked.cover?.uri ?? shop?.coverImageUrl,
    pick,
    /** Of the picture that is on its way, in per cent. */
    progress,
    saving: saving.busy === 'save',
    save,
    pausing: pausing.busy !== null,
    togglePause,
  };
}
