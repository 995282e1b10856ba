/*
 * Keeps shop applications and carries out the decision on each. A decision moves a pending
 * application to approved or rejected, opens or finds the applicant's shop on approval, and then
 * notifies the applicant. The id of that shop ends up both in the application and in the notice.
 */
import { randomUUID } from 'node:crypto';
import type { ShopApplication } from '@/api/shops';
import { Refusal } from '../core/refusal';
import type { Service } from '../core/service';
import type { Words } from '../core/words';
import { shopOwnedBy, shopsOf } from './shopRecords';

export type ApplicationRecord = ShopApplication & { applicantId: string; createdAt: string; shopId?: string };

export const applicationsOf = ({ store }: Service) =>
  store.collection<ApplicationRecord>('shop_applications');

type Decision = { status: 'approved' } | { status: 'rejected'; rejectionReason: string };

/** Ends an application: an approved one opens the shop. The applicant is told. */
export function decideApplication(service: Service, id: string, decision: Decision): ApplicationRecord {
  const application = applicationsOf(service).get(id);
  if (!application) throw new Refusal(404, 'APPLICATION_NOT_FOUND', NO_APPLICATION);
  // Only a pending application can be decided, so a repeated call neither opens a shop nor sends a
  // second notice.
  if (application.status !== 'pending') throw new Refusal(409, 'APPLICATION_DECIDED', DECIDED);
  // The shop comes before the patch because its id is written into the application together with
  // the new status.
  const shopId = decision.status === 'approved' ? openShop(service, application) : undefined;
  // For a rejection shopId is undefined and the spread adds no such field; the rejectionReason is
  // stored as part of the decision.
  const decided = applicationsOf(service).patch(id, { ...decision, ...(shopId && { shopId }) });
  // The type follows the status, for example 'shop_application_approved'.
  service.notify(application.applicantId, {
    type: `shop_application_${decision.status}`,
    ...(decision.status === 'approved' ? APPROVED : rejected(decision.rejectionReason)),
    ...(shopId && { shopId }),
  });
  return decided;
}

/** Nobody gets a second shop: whoever has one already keeps it. */
function openShop(service: Service, application: ApplicationRecord): string {
  const { applicantId, proposedShopName, description, phone, location, storeType } = application;
  // An applicant who already owns a shop still gets an approval. The application then points to
  // that shop, and the proposed name and other details are not applied to it.
  const own = shopOwnedBy(service, applicantId);
  if (own) return own.id;
  return shopsOf(service).put({
    id: randomUUID(),
    name: proposedShopName,
    description,
    phone,
    location,
    storeType,
    ownerUserId: applicantId,
    isActive: true,
    ownerPaused: false,
    rentStatus: 'trial',
  }).id;
}

const APPROVED: { title: Words; message: Words } = {
  title: { sw: 'Duka lako limefunguliwa', en: 'Your shop is open', fr: 'Votre boutique est ouverte' },
  message: {
    sw: 'Ombi lako limekubaliwa. Ongeza bidhaa yako ya kwanza.',
    en: 'Your application was approved. Add your first product.',
    fr: 'Votre demande a été acceptée. Ajoutez votre premier produit.',
  },
};

const rejected = (reason: string): { title: Words; message: Words } => ({
  title: {
    sw: 'Ombi la duka halijakubaliwa',
    en: 'Your shop application was not approved',
    fr: 'Votre demande de boutique n’a pas été acceptée',
  },
  message: { sw: `Sababu: ${reason}`, en: `Reason: ${reason}`, fr: `Motif : ${reason}` },
});

const NO_APPLICATION = {
  sw: 'Ombi hili halijapatikana.',
  en: 'This application was not found.',
  fr: 'Cette demande est introuvable.',
};
const DECIDED = {
  sw: 'Ombi hili limeshaamuliwa.',
  en: 'This application has already been decided.',
  fr: 'Cette demande a déjà été traitée.',
};
