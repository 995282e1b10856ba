/*
 * Fills the store with categories, shops, products, applications, visits and digital goods, and
 * writes two settings records. Shops and products take their picture addresses from one shared
 * function, which stores a file when its name is first asked for. Visits and digital goods are
 * derived from the products read back from the store, so both steps must follow the writing of the
 * shelves. The accounts of the applicants must exist before any of this runs. Times are counted
 * back from the service's clock.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { DigitalProductSettings } from '@/api/digitalProducts';
import type { Shop, ShopProduct, StoreType } from '@/api/shops';
import type { Service } from '../core/service';
import { keepGoods, type DigitalGoods } from '../shared/shops/digitalRecords';
import { accountsOf } from '../shared/people/accounts';
import { applicationsOf, type ApplicationRecord } from '../shared/shops/shopApplications';
import { eventsOf } from '../shared/shops/shopEvents';
import { categoriesOf, productsOf, shopsOf, subcategoriesOf } from '../shared/shops/shopRecords';
import { SHELVES } from './shopShelves';

const PICTURES = resolve(__dirname, '../pictures');
/** The newest product came this long ago, the others one after the other before it. */
const BETWEEN_PRODUCTS_MS = 5 * 3600_000;
const DAY_MS = 24 * 3600_000;

type Named = [id: string, name: string];

/** The category of food has no picture of its own in the app, and no icon. */
const CATEGORIES: [...Named, icon: string, subcategories: Named[]][] = [
  [
    'electronics',
    'Simu na umeme',
    '📱',
    [
      ['phones', 'Simu'],
      ['sound', 'Redio na spika'],
      ['solar', 'Sola na taa'],
    ],
  ],
  [
    'home',
    'Nyumbani',
    '🏠',
    [
      ['kitchen', 'Jikoni'],
      ['cleaning', 'Usafi'],
      ['furniture', 'Samani'],
    ],
  ],
  [
    'fashion',
    'Mavazi na mikoba',
    '👜',
    [
      ['kanga', 'Kanga na vitenge'],
      ['bags', 'Mikoba na vikapu'],
      ['jewellery', 'Shanga na kofia'],
    ],
  ],
  ['books', 'Vitabu na digital', '📚', [['ebooks', 'Vitabu vya PDF']]],
  ['beauty', 'Urembo na afya', '🧴', [['skin', 'Ngozi na nywele']]],
  [
    'food',
    'Vyakula',
    '',
    [
      ['spices', 'Viungo, asali na kahawa'],
      ['staples', 'Mchele, unga na mafuta'],
    ],
  ],
];

const SHOPS: (Pick<
  Shop,
  'id' | 'name' | 'description' | 'phone' | 'location' | 'storeType' | 'ownerUserId'
> & {
  /**
   * Logo and cover hold picture names, not addresses; seedShops turns them into addresses.
   */
  logo: string;
  cover: string;
})[] = [
  {
    id: 'baraka-electronics',
    name: 'Baraka Electronics',
    description: 'Simu, redio na taa za sola, na warranty ya mwaka mmoja.',
    phone: '+255712000002',
    location: 'Kariakoo, Dar es Salaam',
    storeType: 'RETAIL',
    ownerUserId: 'baraka',
    logo: 'speaker',
    cover: 'phone',
  },
  {
    id: 'neema-nyumbani',
    name: 'Neema Nyumbani',
    description: 'Vyombo vya jikoni, kanga, vikapu vya mikono na vyakula kutoka kwa wakulima.',
    phone: '+255712000004',
    location: 'Mwenge, Dar es Salaam',
    storeType: 'RETAIL',
    ownerUserId: 'neema',
    logo: 'basket',
    cover: 'kanga',
  },
  {
    id: 'hamisi-jumla',
    name: 'Hamisi Jumla',
    description: 'Bidhaa za usafi, vyakula na kanga kwa bei ya jumla.',
    phone: '+255712000011',
    location: 'Tandika, Dar es Salaam',
    storeType: 'WHOLESALE',
    ownerUserId: 'hamisi',
    logo: 'soap',
    cover: 'buckets',
  },
];

export function seedShops(service: Service): void {
  const picture = pictureShelf(service);

  CATEGORIES.forEach(([id, name, icon, subcategories], sortOrder) => {
    categoriesOf(service).put({ id, name, icon, sortOrder, isActive: true, usageType: 'PRODUCTS' });
    subcategories.forEach(([subId, subName], subOrder) =>
      subcategoriesOf(service).put({
        id: subId,
        categoryId: id,
        name: subName,
        sortOrder: subOrder,
        isActive: true,
      }),
    );
  });

  // Taking logo and cover out here keeps the bare names from landing in the shop record.
  for (const { logo, cover, ...shop } of SHOPS) {
    shopsOf(service).put({
      ...shop,
      logoUrl: picture(logo),
      coverImageUrl: picture(cover),
      isActive: true,
      isVerified: true,
      rentStatus: 'active',
    });
  }

  // Later spreads win: defaults, then the shelf, then the product's own fields, then id, name and
  // price. Flattening comes before the dating, so the age counts on across shelves: the first
  // product is 5 hours old, the second 10, whichever shelf they are on.
  SHELVES.flatMap(({ products, ...common }) =>
    products.map(([id, name, price, { picture: pictures = id, ...fields } = {}]) => {
      const { wholesalePriceTiers } = fields;
      return {
        productType: 'PHYSICAL' as const,
        isActive: true,
        isAvailable: true,
        listingCurrency: 'TZS',
        listingAmount: price,
        ...(wholesalePriceTiers && { listingWholesalePriceTiers: wholesalePriceTiers }),
        ...common,
        ...fields,
        id,
        name,
        price,
        imageUrls: pictures.split(' ').map(picture),
      };
    }),
  ).forEach((product, age) =>
    productsOf(service).put({ ...product, createdAt: service.clock.iso(-(age + 1) * BETWEEN_PRODUCTS_MS) }),
  );

  // The list runs from old to new, unlike the shelves: with four entries the first is dated 4 days
  // ago and the last 1 day ago. The phone comes from the applicant's account, so an applicant
  // without one stops the seeding with an error.
  APPLICATIONS.forEach(([applicantUserId, proposedShopName, description, storeType, decision], age) =>
    applicationsOf(service).put({
      id: `application-${applicantUserId}`,
      applicantUserId,
      proposedShopName,
      description,
      phone: accountsOf(service.store).get(applicantUserId)!.phone,
      location: 'Dar es Salaam',
      storeType,
      createdAt: service.clock.iso(-(APPLICATIONS.length - age) * DAY_MS),
      ...decision,
    }),
  );
  seedVisits(service);

  for (const product of productsOf(service).filter(({ productType }) => productType === 'DIGITAL')) {
    keepGoods(service, goodsFor(service, product));
  }
  service.store.collection('settings').put(DIGITAL_SETTINGS);
  // The cast lets a literal with more fields than the id pass as a plain record.
  service.store.collection('settings').put({
    id: 'product_promotion',
    productPromotionEnabled: true,
    productPromotionDailyPrice: 2_000,
  } as { id: string });
}

const APPLICATIONS: [
  applicantUserId: string,
  name: string,
  description: string,
  storeType: StoreType,
  decision: Pick<ApplicationRecord, 'status' | 'rejectionReason' | 'shopId'>,
][] = [
  [
    'neema',
    'Neema Nyumbani',
    'Vyombo vya jikoni, kanga na vikapu.',
    'RETAIL',
    { status: 'approved', shopId: 'neema-nyumbani' },
  ],
  [
    'musa',
    'Musa Dawa',
    'Dawa za maumivu na vitamini.',
    'RETAIL',
    { status: 'rejected', rejectionReason: 'Kuuza dawa kunahitaji leseni ya famasi.' },
  ],
  [
    'halima',
    'Halima Mboga',
    'Mboga na matunda kutoka Lushoto, kwa jumla.',
    'WHOLESALE',
    { status: 'pending' },
  ],
  ['joseph', 'Kileo Spea', 'Spea za pikipiki na bajaji, na matairi.', 'RETAIL', { status: 'pending' }],
];

/** What strangers did with the products during the last weeks. */
function seedVisits(service: Service): void {
  productsOf(service)
    .all()
    .forEach(({ id: productId, shopId }, place) => {
      // Plain arithmetic stands in for chance, so the same product order gives the same visits.
      // The count lies between 3 and 11: place 0 gets 3, place 1 gets 10. Visits 4 and 9 are chat
      // clicks, the others views. Days run from 1 to 28 ago; place 1, visit 2 falls on 1 + 23 = 24
      // days ago. As 11 and 28 share no factor, visits to one product fall on different days.
      for (let visit = 0; visit < 3 + ((place * 7) % 9); visit += 1) {
        eventsOf(service).put({
          id: `visit-${productId}-${visit}`,
          eventType: visit % 5 === 4 ? 'CHAT_SELLER_CLICKED' : 'PRODUCT_VIEWED',
          accountId: 'visitor',
          shopId,
          productId,
          at: service.clock.iso(-(1 + ((place + visit * 11) % 28)) * DAY_MS),
        });
      }
    });
}

/**
 * The upload limit comes to 26,214,400 bytes. The default download limit matches the 5 that
 * goodsFor gives each product.
 */
const DIGITAL_SETTINGS: { id: string } & DigitalProductSettings = {
  id: 'digital_products',
  featureEnabled: true,
  allowedDeliveryMethods: ['FILE', 'PRIVATE_LINK', 'ACCESS_CODE'],
  allowedMimeTypes: [
    'application/pdf',
    'application/epub+zip',
    'application/zip',
    'audio/mpeg',
    'video/mp4',
    'image/jpeg',
    'image/png',
  ],
  maximumUploadBytes: 25 * 1024 * 1024,
  maximumDownloadLimit: 20,
  defaultDownloadLimit: 5,
  maximumCodesPerRequest: 400,
};

/**
 * Builds what a buyer receives, by delivery method: a stored file, a link, or codes. Only the FILE
 * method stores anything, under a path that carries the version number 1. Goods with access codes
 * have no versions, as the codes are the goods.
 */
function goodsFor({ files }: Service, { id, digitalDeliveryMethod }: ShopProduct): DigitalGoods {
  const path = `digital_products/${id}/1/${id}.webp`;
  if (digitalDeliveryMethod === 'FILE') {
    files.put(path, readFileSync(`${PICTURES}/${id}.webp`), 'image/webp');
  }
  // Steps of 37 keep the fifty codes distinct, from 4100 through 4137 up to 5913. The number of
  // codes must equal the total and available counts on the shelf's access-code product.
  const codes = Array.from({ length: 50 }, (_, index) => ({ code: `KAZI-${4100 + 37 * index}` }));
  return {
    id,
    downloadLimit: 5,
    updatePolicy: 'LATEST_VERSION',
    versions: {
      FILE: [{ path }],
      PRIVATE_LINK: [{ link: 'https://example.com/anza-biashara' }],
      ACCESS_CODE: [],
    }[digitalDeliveryMethod ?? 'FILE'],
    codes: digitalDeliveryMethod === 'ACCESS_CODE' ? codes : [],
  };
}

/** Gives the address of a picture by its name in the folder of pictures; each is stored once. */
function pictureShelf({ files }: Service) {
  return (name: string): string => {
    const path = `shop_assets/products/${name}.webp`;
    // Names recur across products and shops, so the check saves reading and storing a file again.
    // A name without a file makes the read throw, which ends the seeding.
    if (!files.get(path)) files.put(path, readFileSync(`${PICTURES}/${name}.webp`), 'image/webp');
    return files.address(path);
  };
}
