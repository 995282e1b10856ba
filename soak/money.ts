/*
 * Takes earned money out through the app, and has administrators decide about it at the payout
 * desks. Both the occasional and the final way run through the same steps: a statement is read, a
 * wish is noted on the person, the request is sent, and the service's records must then show
 * exactly one new withdrawal for it. A wish without an answer stays with the person, so that the
 * next attempt repeats its amount instead of choosing another. Two tables, keyed by side, hold
 * what differs in reading statements and sending requests.
 */
import type { ListedWithdrawal } from '@/api/sendWithdrawal';

import { Fault } from './fault';
import type { Person } from './person';
import type { Client } from './phone';
import { sayWhereToPay } from './steps';
import type { World } from './world';

/**
 * Also compared with the `side` of stored withdrawals, so these words must match the records.
 */
export type Side = 'seller' | 'agent' | 'partner';

/** Does something, whether it succeeds or not. */
type Attempt = (what: string, act: () => Promise<unknown>) => Promise<unknown>;

/** Now and then somebody takes money out, and somebody looks through the desks. */
export async function moveSomeMoney(world: World, attempt: Attempt): Promise<void> {
  // Draws come from the world's own generator: another draw, or another order, changes the rest of
  // the game for the same seed.
  const { random, administrators } = world;
  for (const [person, side] of earnersOf(world))
    if (random.chance(0.15))
      await attempt(`${person.id} withdraws as ${side}`, () => withdraw(world, person, side));
  for (const id of administrators)
    if (random.chance(0.25))
      await attempt(`${id} looks through the desks`, () => workThroughDesks(world, world.person(id)));
  if (random.chance(0.05))
    await attempt('rehema changes how people are paid', () => changePayoutModes(world));
}

/** Everybody gets what they have earned, as far as it is enough for a withdrawal. */
export async function collectEverything(world: World, attempt: Attempt): Promise<void> {
  // Comes before the withdrawals, because one that fails with PAYOUT_PROFILE_MISSING takes nothing
  // out in that round.
  for (const id of [...world.sellers, ...world.agents]) {
    const earner = world.person(id);
    await attempt(`${id} says where to be paid`, () => earner.use((app) => sayWhereToPay(earner, app)));
  }
  // Once for what was under way, and once for the rest.
  for (let round = 0; round < 2; round += 1) {
    // An unanswered wish keeps its old amount even here. With 900 earned and a wish for 500 that
    // never arrived, the first round asks for 500 and the second for the other 400, if that is
    // enough for a withdrawal.
    for (const [person, side] of earnersOf(world))
      await attempt(`${person.id} withdraws as ${side}`, () => withdraw(world, person, side, true));
    for (const id of world.administrators)
      await attempt(`${id} looks through the desks`, () => workThroughDesks(world, world.person(id), true));
    // Nobody decides about partners' withdrawals, which go back after a week.
    await world.service.pass(8 * 24 * 3600_000);
  }
  for (const [person, side] of earnersOf(world)) {
    const { balance, least } = await person.use(STATEMENTS[side]);
    // A rest below the least amount may stay: with a least of 1000, a balance of 999 passes and
    // 1000 is a fault.
    if (side !== 'partner' && balance >= least)
      throw new Fault(`${person.id} cannot get at TZS ${balance} earned as ${side}.`);
  }
}

const earnersOf = (world: World): [Person, Side][] => [
  ...world.sellers.map((id): [Person, Side] => [world.person(id), 'seller']),
  ...world.agents.map((id): [Person, Side] => [world.person(id), 'agent']),
  [world.person('baraka'), 'partner'],
];

export async function changePayoutModes({ service, random, person }: World): Promise<void> {
  // A function, so that sellers and agents each get a draw of their own.
  const mode = () => random.pick(['automatic', 'manual'] as const);
  await person('rehema').use(async (app) => {
    await app.updateSellerPayoutControls({ sellerPayoutMode: mode() });
    await app.updateAgentPayoutControls({ agentPayoutMode: mode() });
  });
  await service.control('POST', '/partners', { requiredApprovals: random.pick([0, 1, 2]) });
}

/** An amount that somebody has asked for, and the withdrawals that they knew of before. */
export type Wish = { amount: number; before: string[] };

/** Takes some of what somebody has earned, or all of it; goes on with a wish that has no answer yet. */
async function withdraw(world: World, person: Person, side: Side, all = false): Promise<void> {
  const { wishes } = person;
  // `use` may run this twice when a session has expired, so statement and wish are read inside it.
  await person.use(async (app) => {
    const { open, least, balance, listed } = await STATEMENTS[side](app);
    const earlier = wishes[side];
    // It was on its way after all.
    if (earlier && listed.some(({ id, amount }) => amount === earlier.amount && !earlier.before.includes(id)))
      return settle(world, person, side, earlier);
    // Where the least is 0, an empty balance must still count as too little.
    const smallest = Math.max(1, least);
    // An earlier wish passes even if the balance is now too low, since nobody knows yet what
    // became of it.
    if (!earlier && (!open || balance < smallest)) return;
    const amount = all ? balance : world.random.between(smallest, balance);
    const wish = earlier ?? { amount, before: listed.map(({ id }) => id) };
    // Noted before sending: if the answer gets lost, the wish is still there next time.
    wishes[side] = wish;
    try {
      await app.sendWithdrawal({
        prefix: `${side}_withdrawal_`,
        personId: person.id,
        amount: wish.amount,
        listed,
        send: (key) => SENDERS[side](app)(wish.amount, key),
        list: async () => (await STATEMENTS[side](app)).listed,
      });
    } catch (error) {
      // What was refused came to nothing.
      if (app.isRefusal(error)) wishes[side] = undefined;
      // This failure ends here: the person says where to be paid, and a later call withdraws.
      if ((error as { code?: string }).code !== 'PAYOUT_PROFILE_MISSING') throw error;
      return sayWhereToPay(person, app);
    }
    await settle(world, person, side, wish);
  });
}

type Withdrawal = { id: string; side: Side; personId: string; requestedAmount: number };

/** However often it was sent, it must have been made once. */
async function settle({ service }: World, { id, wishes }: Person, side: Side, { amount, before }: Wish) {
  wishes[side] = undefined;
  // With `before` holding a, and a and b both over 500, only b counts for a wish of 500. None
  // means that it was lost, two that a repeated request was carried out twice.
  const made = (await service.documents<Withdrawal>('withdrawals')).filter(
    (one) =>
      one.personId === id && one.side === side && one.requestedAmount === amount && !before.includes(one.id),
  );
  if (made.length !== 1)
    throw new Fault(`${id} asked for TZS ${amount} once, as ${side}: ${made.length} were made.`);
}

type Statement = { open: boolean; least: number; balance: number; listed: ListedWithdrawal[] };

const STATEMENTS: Record<Side, (app: Client) => Promise<Statement>> = {
  seller: async (app) => statementOf(await app.getMySellerEarnings()),
  agent: async (app) => statementOf(await app.getMyAgentEarnings()),
  partner: async (app) => {
    const { withdrawal, partner, withdrawals } = await app.getPartnerDashboard();
    return {
      open: withdrawal.eligible === true,
      least: withdrawal.minimumWithdrawal ?? 0,
      balance: partner.availableBalance ?? 0,
      listed: withdrawals.map(({ id, amount = 0 }) => ({ id, amount })),
    };
  },
};

type Overview = Pick<
  Awaited<ReturnType<Client['getMySellerEarnings']>>,
  'withdrawal' | 'summary' | 'withdrawals'
>;

const statementOf = ({ withdrawal, summary, withdrawals }: Overview): Statement => ({
  open: withdrawal.eligible,
  least: withdrawal.minimumWithdrawal,
  balance: summary.availableEarnings,
  listed: withdrawals.map(({ id, requestedAmount = 0, requiredApprovals }) => ({
    id,
    amount: requestedAmount,
    requiredApprovals,
  })),
});

const SENDERS: Record<
  Side,
  (app: Client) => (amount: number, key: string) => Promise<{ requiredApprovals?: number }>
> = {
  seller: (app) => app.requestSellerWithdrawal,
  agent: (app) => app.requestAgentWithdrawal,
  partner: (app) => app.requestPartnerWithdrawal,
};

/** One administrator goes through what waits on both payout desks. */
async function workThroughDesks(world: World, administrator: Person, all = false): Promise<void> {
  await administrator.use(async (app) => {
    for (const side of ['seller', 'agent'] as const) {
      const desk = await (side === 'seller'
        ? app.getAdminSellerPayoutOverview()
        : app.getAdminAgentPayoutOverview());
      for (const { id, status, sellerId, agentId } of desk.withdrawals ?? []) {
        // Administrators pass over their own withdrawals, which are left to the others.
        if (status !== 'requested' || [sellerId, agentId].includes(administrator.id)) continue;
        // On an ordinary look 40% are left waiting; of the other 60% a fifth is rejected, so about
        // 12% are rejected and 48% approved. With `all`, everything here is approved without a
        // draw.
        if (!all && world.random.chance(0.4)) continue;
        const approve = side === 'seller' ? app.approveSellerWithdrawal : app.approveAgentWithdrawal;
        const reject = side === 'seller' ? app.rejectSellerWithdrawal : app.rejectAgentWithdrawal;
        if (!all && world.random.chance(0.2)) await reject(id, 'Rejected by authorized admin.');
        else await approve(id, 'PHONE_VERIFIED', 'Amepigiwa simu.');
      }
      for (const { id, status, transactionId, whyNotSent } of side === 'agent' ? (desk.earnings ?? []) : []) {
        if (status !== 'held' || whyNotSent || !transactionId) continue;
        if (all || world.random.chance(0.4))
          await app.releaseHeldAgentEarning(id, transactionId, 'Alifanya kazi yake.');
      }
    }
  });
}
