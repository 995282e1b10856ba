/*
 * Picks the shop products that count as health books and arranges them into a library by topic.
 * `healthBookOf` tests one product and finds its topics by searching its texts for the terms in
 * `TOPICS`. `healthLibraryOf` then takes such books, lists the topics that have any and cuts the
 * products to the limit asked for. A book can stand under several topics, and a product that
 * matches none is left out.
 */
import type { HealthLibrary, HealthLibraryProduct, HealthTopicId } from '@/api/health';
import type { ShopCategory, ShopProduct } from '@/api/shops';
import type { CopyKey } from '@/content/localizedCopy';

/**
 * Terms must be in lower case, without accents or punctuation and with single spaces, because they
 * are compared with text brought into that form.
 */
type Topic = { id: HealthTopicId; label: CopyKey; terms: string[] };

/** A book belongs to each topic of which its texts hold a word that begins with a term. */
const TOPICS: Topic[] = [
  {
    id: 'uzazi',
    label: 'final.975d4ef639c4',
    terms: ['uzazi', 'fertility', 'mzunguko', 'hedhi', 'mimba', 'ujauzito', 'pregnancy', 'mama'],
  },
  {
    id: 'uzito',
    label: 'final.a40ceb52bdcb',
    terms: ['uzito', 'weight', 'kupunguza kilo', 'kuongeza kilo', 'bmi', 'diet'],
  },
  {
    id: 'afya-ya-mwanamke',
    label: 'final.5f1364479a5c',
    terms: ['afya ya mwanamke', 'mwanamke', 'wanawake', 'women health', 'menopause'],
  },
  {
    id: 'afya-ya-mwanaume',
    label: 'final.a145fc53e1f2',
    terms: ['afya ya mwanaume', 'mwanaume', 'wanaume', 'men health', 'prostate'],
  },
  {
    id: 'lishe',
    label: 'final.46818007e0e6',
    terms: ['lishe', 'nutrition', 'chakula bora', 'mlo', 'diet'],
  },
  {
    id: 'tiba-asilia',
    label: 'final.1f0d9a4a9e42',
    terms: ['tiba asilia', 'mitishamba', 'herbal', 'natural remedy', 'dawa asilia'],
  },
  {
    id: 'ndoa-mahusiano',
    label: 'final.861757ec2cd7',
    terms: ['ndoa', 'mahusiano', 'relationship', 'marriage', 'wanandoa'],
  },
  {
    id: 'wellness-kila-siku',
    label: 'lit.e6672731cd',
    terms: ['wellness', 'self care', 'kujijali', 'fitness', 'stress', 'maisha yenye afya'],
  },
];

/** The product as a book of the library; null when it is none, or cannot be had now. */
export function healthBookOf(
  product: ShopProduct & { commerceType?: string },
  category: Pick<ShopCategory, 'id' | 'name'>,
): HealthLibraryProduct | null {
  // A missing description becomes an empty text; otherwise `join` would work on a value that the
  // result may not hold either.
  const { name, description = '', subcategoryName } = product;
  const topics = healthTopicsOf([name, description, category.name, subcategoryName ?? ''].join(' '));
  // The flags must be exactly true, so a missing one keeps the product out. A missing
  // `commerceType` does not: only `COURSE` is turned away there.
  const isBook =
    product.productType === 'DIGITAL' &&
    product.commerceType?.toUpperCase() !== 'COURSE' &&
    product.isActive === true &&
    product.isAvailable === true &&
    product.digitalConfigurationStatus?.toUpperCase() === 'READY' &&
    product.healthPromotionPlacements?.includes('health_books') === true &&
    topics.length > 0;
  if (!isBook) return null;
  return {
    id: product.id,
    name,
    description,
    price: product.price,
    regularPrice: product.regularPrice ?? null,
    imageUrl: product.imageUrls?.[0] ?? null,
    shopName: product.shopName ?? '',
    categoryId: category.id,
    categoryName: category.name,
    subcategoryId: product.subcategoryId ?? null,
    subcategoryName: subcategoryName ?? null,
    topics,
    productType: 'DIGITAL',
    status: 'PUBLISHED',
    productDetailsRoute: '/shops/product-details',
  };
}

function healthTopicsOf(text: string): HealthTopicId[] {
  // NFKD splits an accented letter into letter and mark, and the marks are then dropped. Every run
  // of other characters becomes one space, so "Kupunguza-Kilo!" turns into "kupunguza kilo " and
  // meets its two-word term.
  const words = text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLocaleLowerCase('sw-TZ')
    .replace(/[^a-z0-9]+/g, ' ');
  // Inside a word it says something else: "ujauzito" is no "uzito", and "women health" no "men health".
  return TOPICS.filter(({ terms }) => terms.some((term) => ` ${words}`.includes(` ${term}`))).map(
    ({ id }) => id,
  );
}

type Wish = { topic?: string; limit: number; labelOf: (label: CopyKey) => string };

const MOST_BOOKS = 60;

/** The library as a person sees it who looks at one topic, or at all of them. */
export function healthLibraryOf(
  books: HealthLibraryProduct[],
  { topic, limit, labelOf }: Wish,
): HealthLibrary {
  // An unknown topic matches no book and gives an empty list, not an error.
  const ofTopic = (id: string) => books.filter(({ topics }) => topics.some((one) => one === id));
  // Topics are taken from all books, not just those of the chosen topic, so the choice stays
  // complete while one is selected. They keep the order of `TOPICS`. A limit of 0 becomes 1 and
  // one of 500 becomes 60.
  return {
    commerceEnabled: true,
    source: SOURCE,
    topics: TOPICS.filter(({ id }) => ofTopic(id).length).map(({ id, label }) => ({
      id,
      label: labelOf(label),
    })),
    products: (topic ? ofTopic(topic) : books).slice(0, Math.min(MOST_BOOKS, Math.max(1, limit))),
  };
}

/**
 * Must stand above `CLOSED_HEALTH_LIBRARY`, which reads it while the module loads;
 * `healthLibraryOf` reads it only when called.
 */
const SOURCE = 'existing_shop_digital_products';

/** While no digital products are offered. */
export const CLOSED_HEALTH_LIBRARY: HealthLibrary = {
  commerceEnabled: false,
  source: SOURCE,
  topics: [],
  products: [],
};
