/*
 * Gives the registration agent and one delivery agent a past. The field registrations go through
 * the same functions as real ones, run on a service whose clock is set back, while the long
 * delivery history is written straight into the store. The accounts must be there first: a missing
 * agent or receiver stops the seed with an error.
 */
import { appoint, registerInField } from '../areas/agentRegistration';
import type { Service } from '../core/service';
import { setPin } from '../shared/people/credentials';
import { accountByPhone, accountsOf } from '../shared/people/accounts';
import { deliveriesOf } from '../shared/transactions/deliveryRecords';
import { serviceBefore } from './past';

const HOUR_MS = 3600_000;
const DAY_MS = 24 * HOUR_MS;

/** Whom Neema has brought so far; the last one has not signed in yet. */
const NEWCOMERS = [
  { fullName: 'Rashidi Kombo', phone: '+255713000001', hoursAgo: 240 },
  { fullName: 'Upendo Massawe', phone: '+255713000002', hoursAgo: 72 },
  { fullName: 'Tatu Bakari', phone: '+255713000003', hoursAgo: 1 },
];

const PARCELS = ['Mchele kilo 5', 'Vitenge', 'Vitabu', 'Vipuri vya pikipiki', 'Dawa za mifugo'];
const ROADS = [
  ['Kariakoo, Dar es Salaam', 'Arusha Mjini'],
  ['Temeke, Dar es Salaam', 'Mwanza'],
  ['Kariakoo, Dar es Salaam', 'Dodoma Mjini'],
] as const;

/**
 * The appointment comes before the registrations, which are made in the name of neema. Her account
 * is read after it, so the record passed on is the current one.
 */
export function seedAgents(service: Service): void {
  appoint(service, 'neema', 'Kinondoni, Dar es Salaam');
  const neema = accountsOf(service.store).get('neema');
  if (!neema) throw new Error('The first registrations need Neema.');
  for (const { fullName, phone, hoursAgo } of NEWCOMERS) {
    const then = serviceBefore(service, hoursAgo * HOUR_MS);
    registerInField(then, neema, { phone }, { product: 'VUMARO', fullName });
    const account = accountByPhone(service, phone);
    // Those registered 240 and 72 hours ago get a PIN; the one from an hour ago gets none and so
    // has yet to sign in.
    if (account && hoursAgo > 24) setPin(service, account.id, '1234');
  }
  seedLongHistory(service);
}

/** An agent who has carried enough parcels to fill several pages. */
function seedLongHistory(service: Service): void {
  const musa = accountsOf(service.store).get('musa');
  const asha = accountsOf(service.store).get('asha');
  if (!musa || !asha) throw new Error('The long history needs Musa and Asha.');
  // Numbers count backwards in time, two days apart: parcel 1 was created 48 hours ago, parcel 150
  // 300 days ago.
  for (let number = 1; number <= 150; number += 1) {
    // Hours are counted from the creation of the parcel. Parcel 1 was closed at hour 30, which is
    // 18 hours ago, so every parcel is finished by now.
    const at = (hoursLater: number) => service.clock.iso(-number * 2 * DAY_MS + hoursLater * HOUR_MS);
    // Runs from 2,000 to 5,500 in steps of 500. Parcel 7 costs 2,000 + 7 × 500 = 5,500, of which
    // the agent keeps 5,000 after commission.
    const charge = 2_000 + (number % 8) * 500;
    const commission = 500;
    // The remainder is always a valid index; the fallback is there for the type checker.
    const [pickupLocation, destination] = ROADS[number % ROADS.length] ?? ROADS[0];
    // Six of the 150: numbers 25, 50, 75, 100, 125 and 150.
    const rejected = number % 25 === 0;
    // DLASHA007 belongs to transaction VMASHA007. The earnings seed finds a deal's delivery by
    // that transaction id, so the two numberings must stay in step.
    deliveriesOf(service).put({
      id: `DLASHA${String(number).padStart(3, '0')}`,
      transactionId: `VMASHA${String(number).padStart(3, '0')}`,
      status: rejected ? 'rejected' : 'delivered',
      agentId: musa.id,
      agentName: musa.fullName,
      agentPhone: musa.phone,
      previousAgentIds: [],
      assignmentNumber: 1,
      sellerNameSnapshot: 'Baraka Electronics',
      sellerContactPhone: '+255712000002',
      receiverName: asha.fullName,
      receiverPhone: asha.phone,
      pickupLocation,
      destination,
      cargoType: PARCELS[number % PARCELS.length],
      deliveryInstructions: 'Piga simu ukifika.',
      pickupDeadline: at(3),
      expectedDeliveryDate: at(48),
      createdAt: at(0),
      updatedAt: at(30),
      pickedUpAt: at(2),
      ...(rejected ? { rejectedAt: at(30) } : { deliveredAt: at(30) }),
      deliveryCharge: charge,
      grossDeliveryCharge: charge,
      vumaroCommissionAmount: commission,
      netAgentAmount: charge - commission,
    });
  }
}
