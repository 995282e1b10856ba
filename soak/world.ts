/*
 * Builds the surroundings of one game from a seed: the service, one source of chance, and lookups
 * of accounts, owners and goods. `open` has to finish before the rest is used, because it starts
 * the service, sets the hour and fills the lookups; until then no account is known and `person`
 * throws. Afterwards people come from memory, while a transaction is read from the service each
 * time.
 */
import type { Account } from '@/api/accounts';
import type { ShopProduct } from '@/api/shops';
import type { Transaction } from '@/api/transactions';

import { Fault } from './fault';
import { Line } from './line';
import { Person } from './person';
import { Random } from './random';
import { Service } from './service';

/**
 * With the hour below, `open` moves the clock to the next 05:00 UTC: from 03:00 it passes 2 hours,
 * from 07:00 it passes 22, and at 05:00 sharp a whole day.
 */
const DAY_MS = 24 * 3600_000;
/** 8 o'clock in East Africa, counted from midnight in Greenwich. */
const MORNING_MS = 5 * 3600_000;

type Shop = { id: string; storeType: string; ownerUserId: string };
type Record = { id: string };

/** The back end of a game, the people around it, and what they sell to each other. */
export class World {
  readonly service = new Service();
  readonly random: Random;
  readonly line: Line;
  readonly buyers = ['amina', 'asha', 'wanjiru', 'grace', 'joseph', 'halima', 'emmanuel'];
  /** Who can be found to sell something by hand, or to do some work. */
  readonly sellers = ['baraka', 'neema', 'emmanuel', 'hamisi', 'amina', 'joseph'];
  readonly agents = ['juma', 'musa'];
  readonly administrators = ['rehema', 'fatuma', 'daudi'];
  /**
   * `open` replaces each of these lists with ids; read them only after it.
   */
  readonly goods = { retail: [''], wholesale: [''], digital: [''], courses: [''] };
  /** The deals that were there before the game. */
  readonly past = new Set<string>();
  private readonly accounts = new Map<string, Account>();
  private readonly people = new Map<string, Person>();
  private readonly owners = new Map<string, string>();
  private numbers = 0;

  constructor(seed: number) {
    this.random = new Random(seed);
    // Shares the world's random, so the draws of the line and those of the steps come from one
    // sequence.
    this.line = new Line(this.service, this.random);
  }

  async open(): Promise<void> {
    const { service, goods, past } = this;
    await service.start();
    // The same hour each time: some deadlines end with the day.
    await service.pass(DAY_MS - ((service.now() - MORNING_MS) % DAY_MS));
    for (const account of await service.documents<Account>('users')) this.accounts.set(account.id, account);

    const shops = new Map((await service.documents<Shop>('shops')).map((shop) => [shop.id, shop]));
    // Only an explicit false takes a product off sale; a missing flag leaves it on.
    const onSale = (await service.documents<ShopProduct>('products')).filter(
      ({ isActive, isAvailable }) => isActive !== false && isAvailable !== false,
    );
    // Expects the shop of every product on sale to be among the shops read above; the tests of
    // `storeType` would throw without it.
    const shelf = (holds: (product: ShopProduct, shop: Shop) => boolean) =>
      onSale.filter((product) => holds(product, shops.get(product.shopId)!)).map(({ id }) => id);
    goods.wholesale = shelf((_, { storeType }) => storeType === 'WHOLESALE');
    goods.digital = shelf(({ productType }) => productType === 'DIGITAL');
    // Wholesale and digital may overlap, as a digital product of a wholesale shop is in both.
    // Retail excludes the two.
    goods.retail = shelf(
      ({ productType }, { storeType }) => storeType !== 'WHOLESALE' && productType !== 'DIGITAL',
    );
    goods.courses = (await service.documents<Record & { status: string }>('courses'))
      .filter(({ status }) => status === 'PUBLISHED')
      .map(({ id }) => id);
    // Holds products on sale only, so `ownerOf` throws for any other id.
    for (const { id, shopId } of onSale) this.owners.set(id, shops.get(shopId)!.ownerUserId);

    for (const { id } of await service.documents<Record>('transactions')) past.add(id);
  }

  /**
   * Takes a missing id as well, so that callers can hand over an optional field untested.
   */
  has = (id = '') => this.accounts.has(id);
  ownerOf = (productId: string) => this.person(this.owners.get(productId)!);
  /** Tells one wish of a person from the next. */
  nextNumber = () => (this.numbers += 1);

  account(id: string): Account {
    const account = this.accounts.get(id);
    if (!account) throw new Error(`Nobody is called "${id}".`);
    return account;
  }

  /**
   * Makes one `Person` per id and keeps it. `stepsOf` tells the buyer from others by comparing the
   * objects, which works only while the same id gives the same object.
   */
  person = (id: string): Person => {
    const known = this.people.get(id);
    if (known) return known;
    const person = new Person(this.account(id), this.service, this.line);
    this.people.set(id, person);
    return person;
  };

  /**
   * Reads the stored document straight from the service, through nobody's app.
   */
  transaction = async (id: string): Promise<Transaction> => {
    const path = `/controls/documents/transactions/${id}`;
    const { status, body } = await this.service.send({ method: 'GET', path });
    if (status === 404) throw new Fault('It is gone.', id);
    return JSON.parse(body) as Transaction;
  };
}
