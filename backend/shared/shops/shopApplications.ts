/*
 * Decides applications for a shop. decideApplication first answers repeated decisions, then
 * refuses those already decided, and for an approval checks the applicant's blocks and opens the
 * shop. Only then does it record the decision and notify the applicant, so an approved application
 * carries the id of a shop that exists.
 */
import { randomUUID } from 'node:crypto';
import type { AdminShopApplication } from '@/api/adminShops';
import { isRemoved } from '@/rules/shopPolicy';
import { controlsOf } from '../settingsRecords';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { Words } from '../../core/words';
import { refuseBlocked } from '../people/activityControls';
import { shopOwnedBy, shopsOf } from './shopRecords';

export type ApplicationRecord = AdminShopApplication & { createdAt: string };

const DAY_MS = 24 * 3600_000;

export const applicationsOf = ({ store }: Service) =>
  store.collection<ApplicationRecord>('shop_applications');

type Decision = { status: 'approved' } | { status: 'rejected'; rejectionReason: string };

/** Ends an application: an approved one opens the shop. The applicant is told. */
export function decideApplication(service: Service, id: string, decision: Decision): ApplicationRecord {
  const application = applicationsOf(service).get(id);
  if (!application) throw new Refusal(404, 'APPLICATION_NOT_FOUND', NO_APPLICATION);
  // An approval has no reason, so a repeated one matches on undefined. A second rejection with
  // other words does not match and is refused below as already decided.
  const reason = 'rejectionReason' in decision ? decision.rejectionReason : undefined;
  // Whoever never got the answer sends the same once more.
  if (application.status === decision.status && application.rejectionReason === reason) return application;
  if (application.status !== 'pending') throw new Refusal(409, 'APPLICATION_DECIDED', DECIDED);
  // Only approval looks at the block; a blocked applicant can still be rejected.
  if (decision.status === 'approved')
    refuseBlocked(service, application.applicantUserId, 'shopCreationBlocked');
  // The shop comes before the patch. Should the patch fail, the application stays pending, and a
  // new approval finds the same shop through shopOwnedBy instead of opening another.
  const shopId = decision.status === 'approved' ? openShop(service, application) : undefined;
  const decided = applicationsOf(service).patch(id, { ...decision, ...(shopId && { shopId }) });
  service.notify(application.applicantUserId, {
    type: `shop_application_${decision.status}`,
    ...(decision.status === 'approved' ? APPROVED : rejected(decision.rejectionReason)),
    ...(shopId && { shopId }),
  });
  return decided;
}

/** Nobody gets a second shop: whoever has one already keeps it. */
function openShop(service: Service, application: ApplicationRecord): string {
  const { applicantUserId, proposedShopName, description, phone, location, storeType } = application;
  const own = shopOwnedBy(service, applicantUserId);
  // A removed shop does not count, so its owner gets a new one. A shop that is kept takes over
  // nothing from the application.
  if (own && !isRemoved(own)) return own.id;
  // With 30 trial days the clock gets 30 times DAY_MS, that is 2,592,000,000 ms. With 0 the shop
  // still starts as a trial, but without rentPaidUntil.
  const { shopTrialDays } = controlsOf(service.store);
  return shopsOf(service).put({
    id: randomUUID(),
    name: proposedShopName,
    description,
    phone,
    location,
    storeType,
    ownerUserId: applicantUserId,
    isActive: true,
    ownerPaused: false,
    rentStatus: 'trial',
    ...(shopTrialDays > 0 && { rentPaidUntil: service.clock.iso(shopTrialDays * DAY_MS) }),
    createdAt: service.clock.iso(),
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

/**
 * The reason is put into all three languages just as it was written, untranslated.
 */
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
