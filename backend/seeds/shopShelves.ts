/*
 * Lists the demo products of the shops, grouped in shelves so that products of one kind share
 * their shop, category and description. seedShops flattens the shelves into one list and writes
 * each product into the store, taking the fields of the shelf first and the product's own fields
 * over them. The place in that flattened list sets the age of a product, so moving a shelf or a
 * row changes its creation time. Most rows are written out by hand, while the kanga shelf is
 * computed from the list of sayings. Picture names here must match files that the seeder can read.
 */
import type { ShopProduct } from '@/api/shops';

/** Pictures by their names in the folder of pictures, the main one first; the product's id names one by default. */
type Pictured = { picture?: string };

/**
 * The picked fields are what every product of the shelf inherits. A product may bring its own
 * description, which then replaces the one given here; the phone does so, while the small travel
 * speaker keeps the shared text. Two shelves, one under home and one under beauty, leave out the
 * subcategory, so their products carry only a category. The shop, category and subcategory ids are
 * plain strings that must agree with the records written by seedShops, as nothing here checks
 * them. The same shop and subcategory may appear on more than one shelf, as kanga does, when
 * products need different texts or ages.
 */
type Shelf = Pick<ShopProduct, 'shopId' | 'categoryId' | 'subcategoryId' | 'description'> & {
  /**
   * The id must be unique over all shelves, because the products share one collection. It also
   * names the picture unless picture is given: 'spices rice' yields two images with spices as the
   * main one, and 'lamp' without the field yields lamp alone. The last element may override
   * defaults such as isAvailable, but not id, name or price, which the seeder writes after it. For
   * wholesale goods the first tier repeats the minimum order and the price: soap has a
   * wholesaleMoq of 5 and a price of 36,000, and its first tier starts at 5 for 36,000. Keep these
   * in step when changing one.
   */
  products: [id: string, name: string, price: number, fields?: Partial<ShopProduct> & Pictured][];
};

/**
 * Shared by the digital products and spread into their fields. The productType here replaces the
 * PHYSICAL default of seedShops, and it is also what makes the seeder create goods for the
 * product; without it a book would be sold as a physical item with nothing to deliver. The
 * delivery method is left out because the books differ in it. The download limit of 5 and the
 * update policy are repeated in goodsFor, so change both places together. The const assertion
 * keeps 'DIGITAL' and the other strings as literal types instead of widening them to string, which
 * a field with a fixed set of values would refuse.
 */
const EBOOK = {
  productType: 'DIGITAL',
  digitalConfigurationStatus: 'READY',
  digitalCurrentVersion: 1,
  digitalDownloadLimit: 5,
  digitalUpdatePolicy: 'LATEST_VERSION',
} as const;

/**
 * Adds to EBOOK what the health books have in common, so a row needs only its description. With
 * the FILE method, goodsFor reads the picture file named by the product's id, so each new book
 * needs a file of that name even if its picture field names another. The spread is shallow: the
 * books share one healthPromotionPlacements array, and changing it in place through one of them
 * would change the others. A book that belongs elsewhere should set its own array after the
 * spread, since a later field wins. The type annotation checks the values against ShopProduct
 * right here.
 */
const HEALTH_BOOK: Partial<ShopProduct> = {
  ...EBOOK,
  digitalDeliveryMethod: 'FILE',
  digitalCustomerInstructions: 'Pakua faili na ufungue kwa app yoyote ya PDF.',
  healthPromotionPlacements: ['health_books'],
};

/** Each kanga is known by the saying that is printed on it. */
const KANGAS = [
  'Mungu ni mwema',
  'Subira yavuta heri',
  'Karibu wageni',
  'Haba na haba',
  'Mama ni mama',
  'Njoo tule',
  'Wema hauozi',
  'Umoja ni nguvu',
  'Penye nia pana njia',
  'Asante mama',
  'Heri ya mwaka',
  'Mpenda watu',
  'Nani kama mama',
  'Moyo wa upendo',
  'Riziki ni popote',
  'Furaha ya nyumba',
  'Tulia upendwe',
  'Dua ya mama',
  'Elimu ni bahari',
  'Jirani mwema',
  'Amani kwa wote',
  'Pendo la kweli',
  'Siri ya mtungi',
  'Mgeni njoo',
];
/**
 * Colours repeat every four sayings and prices every five, so neighbours differ in both. Position
 * 1 becomes kanga-2 with the orange picture at 16,000 + 1 × 1,000 = 17,000; position 19 becomes
 * kanga-20 in violet at 20,000, the highest price. Positions 1, 10 and 19 leave a remainder of 1
 * by nine and get a regularPrice of 21,000, which stays above every computed price. For the others
 * the condition is false and spreads to nothing. Ids come from the position, so add new sayings at
 * the end: one put in the middle would shift the ids, prices and colours after it.
 */
const KANGA_COLOURS = ['blue', 'orange', 'green', 'violet'];

/** What the shops sell, the newest first. */
export const SHELVES: Shelf[] = [
  {
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'phones',
    description: 'Warranty ya mwaka mmoja. Inakuja na charger na kava.',
    products: [
      [
        'phone',
        'Simu janja 128GB',
        345_000,
        {
          description: 'Kioo cha inchi 6.5, kamera tatu, betri ya siku mbili. Inakuja na charger na kava.',
          picture: 'phone phone-red phone-violet',
          promotionActive: true,
          freeShipping: true,
        },
      ],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'kanga',
    description: 'Pamba safi, rangi haichuji. Chagua mtindo unaoupenda.',
    products: [['kanga', 'Doti ya kanga', 18_000, { promotionActive: true }]],
  },
  {
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'sound',
    description: 'Sauti safi, warranty ya mwaka mmoja.',
    products: [
      [
        'speaker',
        'Redio ya Bluetooth',
        65_000,
        { description: 'Sauti kubwa, haiingii maji, inacheza saa 12 bila kuchaji.' },
      ],
      ['headphones', 'Headphone za Bluetooth', 48_000, { regularPrice: 60_000 }],
      ['speaker-red', 'Spika ndogo ya safari', 39_000],
      ['tv', 'TV ya inchi 43', 620_000, { freeShipping: true }],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'home',
    subcategoryId: 'kitchen',
    description: 'Imara na rahisi kusafisha. Tunapeleka Dar es Salaam yote.',
    products: [
      [
        'pots',
        'Seti ya sufuria tatu',
        85_000,
        { description: 'Steel nzito isiyoshika kutu, na mifuniko yake.', regularPrice: 98_000 },
      ],
      [
        'thermos',
        'Chupa ya chai na vikombe',
        32_000,
        { description: 'Chai inabaki moto saa 12. Lita moja na nusu, na vikombe viwili.' },
      ],
      ['plates', 'Sahani sita za udongo', 54_000],
      ['thermos-green', 'Chupa ya chai ya kijani', 30_000],
      ['jug', 'Jagi la maji na glasi', 27_000],
      ['thermos-violet', 'Chupa ya chai ya zambarau', 30_000, { isAvailable: false }],
    ],
  },
  {
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'solar',
    description: 'Okoa umeme. Warranty ya mwaka mmoja.',
    products: [
      [
        'lantern',
        'Taa ya sola',
        38_000,
        {
          description: 'Inawaka usiku mzima. Panel yake ndogo inachaji pia simu.',
          regularPrice: 45_000,
        },
      ],
      ['bulbs', 'Balbu nne za LED', 14_000],
      ['powerbank', 'Power bank 20,000 mAh', 55_000, { promotionActive: true }],
      ['lantern-blue', 'Taa ya sola ya kambi', 42_000],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'bags',
    description: 'Kimesukwa kwa mkono na akina mama wa Iringa.',
    products: [
      [
        'basket',
        'Kikapu cha mkono',
        40_000,
        { description: 'Kimesukwa kwa ukili na akina mama wa Iringa, mikono ya ngozi.' },
      ],
      ['handbag', 'Mkoba wa ngozi', 95_000, { description: 'Ngozi halisi ya Tanzania, mishono imara.' }],
      ['basket-green', 'Kikapu cha sokoni', 35_000],
      ['basket-violet', 'Kikapu cha zawadi', 45_000],
      ['handbag-red', 'Mkoba mwekundu', 89_000, { description: 'Ngozi laini, na mfuko wa simu ndani.' }],
    ],
  },
  {
    shopId: 'baraka-electronics',
    categoryId: 'books',
    subcategoryId: 'ebooks',
    description: 'Unaipata mara tu baada ya malipo.',
    products: [
      [
        'book',
        'Kitabu cha mapishi (PDF)',
        12_000,
        {
          ...EBOOK,
          description: 'Mapishi ya Pwani: vyakula 60 vya Kiswahili, hatua kwa hatua, na picha.',
          digitalDeliveryMethod: 'FILE',
          digitalCustomerInstructions: 'Pakua faili na ufungue kwa app yoyote ya PDF.',
        },
      ],
      [
        'book-business',
        'Anza biashara na laki moja',
        15_000,
        {
          ...EBOOK,
          description: 'Darasa la video la saa mbili, na mifano ya hesabu za duka dogo.',
          digitalDeliveryMethod: 'PRIVATE_LINK',
          digitalCustomerInstructions: 'Fungua link na uangalie video wakati wowote.',
        },
      ],
      [
        'book-english',
        'Kiingereza cha kazini',
        20_000,
        {
          ...EBOOK,
          description: 'Code moja inafungua masomo 40 ya sauti kwa mwaka mzima.',
          digitalDeliveryMethod: 'ACCESS_CODE',
          digitalCustomerInstructions: 'Ingiza code kwenye ukurasa wa masomo.',
          digitalTotalCodeCount: 50,
          digitalAvailableCodeCount: 50,
          digitalAssignedCodeCount: 0,
        },
      ],
    ],
  },
  {
    shopId: 'hamisi-jumla',
    categoryId: 'home',
    subcategoryId: 'cleaning',
    description: 'Bei ya jumla, tunapeleka popote Dar es Salaam.',
    products: [
      [
        'soap',
        'Sabuni za mche',
        36_000,
        {
          description: 'Katoni ya miche 24, manjano na bluu.',
          wholesaleSaleUnit: 'CARTON',
          wholesaleMoq: 5,
          wholesalePackSize: 'Miche 24 ya gramu 800',
          wholesalePriceTiers: [
            { minQuantity: 5, unitPrice: 36_000 },
            { minQuantity: 20, unitPrice: 34_000 },
            { minQuantity: 50, unitPrice: 32_500 },
          ],
          stock: 180,
        },
      ],
      [
        'buckets',
        'Ndoo za lita 20',
        54_000,
        {
          description: 'Plastiki ngumu, rangi mchanganyiko.',
          wholesaleSaleUnit: 'DOZEN',
          wholesaleMoq: 2,
          wholesalePriceTiers: [
            { minQuantity: 2, unitPrice: 54_000 },
            { minQuantity: 10, unitPrice: 50_000 },
          ],
          stock: 60,
        },
      ],
    ],
  },
  {
    shopId: 'hamisi-jumla',
    categoryId: 'food',
    subcategoryId: 'staples',
    description: 'Kutoka kwa wakulima wa Mbeya, mzigo mpya kila wiki.',
    products: [
      [
        'rice',
        'Mchele wa Kyela kilo 25',
        72_000,
        {
          wholesaleSaleUnit: 'BAG',
          wholesaleMoq: 4,
          wholesaleQuantityIncrement: 2,
          wholesalePriceTiers: [
            { minQuantity: 4, unitPrice: 72_000 },
            { minQuantity: 20, unitPrice: 69_500 },
          ],
          stock: 90,
        },
      ],
      [
        'honey-bulk',
        'Asali ya Tabora, debe',
        160_000,
        {
          picture: 'honey',
          wholesaleSaleUnit: 'OTHER',
          wholesaleSaleUnitOther: 'Debe',
          wholesaleMoq: 1,
          wholesalePackSize: 'Lita 20',
          wholesalePriceTiers: [
            { minQuantity: 1, unitPrice: 160_000 },
            { minQuantity: 5, unitPrice: 150_000 },
          ],
          stock: 14,
        },
      ],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'food',
    subcategoryId: 'spices',
    description: 'Kutoka kwa wakulima wadogo, imefungwa safi.',
    products: [
      ['honey', 'Asali ya nyuki wadogo', 25_000, { promotionActive: true }],
      ['coffee', 'Kahawa ya Kilimanjaro', 16_000],
      ['spices', 'Viungo vya pilau Zanzibar', 9_000],
      ['coffee-dark', 'Kahawa ya Mbinga, kali', 17_500, { picture: 'coffee-green' }],
      ['honey-miombo', 'Asali ya miombo', 22_000, { picture: 'honey' }],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'food',
    subcategoryId: 'staples',
    description: 'Mzigo mpya kila wiki, umepimwa mbele yako.',
    products: [
      ['rice-5', 'Mchele wa Kyela kilo 5', 17_000, { picture: 'rice' }],
      ['rice-10', 'Mchele wa Mbeya kilo 10', 32_000, { picture: 'rice' }],
      ['pilau-box', 'Kapu la pilau', 28_000, { picture: 'spices rice' }],
      ['tea-set', 'Kahawa na chupa yake', 46_000, { picture: 'thermos coffee', regularPrice: 52_000 }],
      ['honey-gift', 'Asali na kahawa za zawadi', 39_000, { picture: 'honey coffee' }],
      ['spices-big', 'Viungo vya chai', 10_000, { picture: 'spices' }],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'home',
    subcategoryId: 'furniture',
    description: 'Mninga halisi, imetengenezwa Dar es Salaam.',
    products: [
      ['stool', 'Kigoda cha mninga', 65_000],
      ['lamp', 'Taa ya mezani', 48_000],
      ['stool-blue', 'Kigoda cha rangi', 58_000],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'beauty',
    subcategoryId: 'skin',
    description: 'Bila kemikali kali. Inafaa ngozi ya kila aina.',
    products: [
      ['cream', 'Mafuta ya shea', 12_000],
      ['cream-rose', 'Cream ya waridi', 14_000],
      ['lotion', 'Lotion ya aloe vera', 18_000],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'jewellery',
    description: 'Imetengenezwa kwa mkono na wasanii wa Kimasai.',
    products: [
      ['beads', 'Shanga za Kimasai', 15_000],
      ['hat', 'Kofia ya Kiswahili', 22_000, { description: 'Imedariziwa kwa mkono Zanzibar.' }],
      ['beads-blue', 'Bangili za shanga', 8_000],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'kanga',
    description: 'Doti ya pamba safi, rangi haichuji. Jina lake limeandikwa chini.',
    products: KANGAS.map((saying, position) => [
      `kanga-${position + 1}`,
      `Kanga “${saying}”`,
      16_000 + (position % 5) * 1_000,
      {
        picture: `kanga-${KANGA_COLOURS[position % KANGA_COLOURS.length]}`,
        ...(position % 9 === 1 && { regularPrice: 21_000 }),
      },
    ]),
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'home',
    description: 'Kwa nyumba safi na yenye raha.',
    products: [
      ['bucket-home', 'Ndoo tatu za nyumbani', 19_000, { picture: 'buckets' }],
      ['soap-home', 'Sabuni za kufulia, sita', 11_000, { picture: 'soap' }],
      ['bucket-pastel', 'Ndoo za rangi tulivu', 21_000, { picture: 'buckets-green' }],
      ['lantern-home', 'Taa ya dharura', 33_000, { picture: 'lantern' }],
      ['pots-big', 'Sufuria za sherehe', 140_000, { picture: 'pots', freeShipping: true }],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'books',
    subcategoryId: 'ebooks',
    description: 'Unaipata mara tu baada ya malipo.',
    products: [
      [
        'book-cycle',
        'Mzunguko wangu',
        9_000,
        {
          ...HEALTH_BOOK,
          description: 'Hedhi bila hofu: siku za mzunguko, maumivu, na lini umwone daktari.',
        },
      ],
      [
        'book-pregnancy',
        'Safari ya mimba',
        14_000,
        { ...HEALTH_BOOK, description: 'Wiki 40 za mama na mtoto, na maswali ya kuuliza kliniki.' },
      ],
      [
        'book-weight',
        'Uzito bila njaa',
        12_500,
        { ...HEALTH_BOOK, description: 'Kupunguza kilo taratibu kwa vyakula vya sokoni na matembezi.' },
      ],
      [
        'book-nutrition',
        'Lishe ya kila siku',
        10_000,
        { ...HEALTH_BOOK, description: 'Mlo kamili kwa familia kwa elfu kumi kwa siku.' },
      ],
      [
        'book-herbs',
        'Mitishamba ya nyumbani',
        8_000,
        {
          ...HEALTH_BOOK,
          description: 'Tangawizi, mchaichai na mdalasini: matumizi salama, na mipaka yake.',
        },
      ],
      [
        'book-marriage',
        'Ndoa yenye amani',
        11_000,
        { ...HEALTH_BOOK, description: 'Mazungumzo kumi ambayo wanandoa huyaahirisha.' },
      ],
    ],
  },
  {
    shopId: 'neema-nyumbani',
    categoryId: 'beauty',
    description: 'Tunapeleka kwa kifurushi kisicho na maandishi.',
    products: [
      [
        'scale',
        'Mizani ya nyumbani',
        38_000,
        {
          description: 'Inasoma hadi kilo 180, kwa gramu 100. Betri ya mwaka mmoja.',
          healthPromotionPlacements: ['weight_management'],
        },
      ],
      [
        'rope',
        'Kamba ya kuruka',
        9_500,
        {
          description: 'Urefu unarekebishwa. Dakika kumi kwa siku zinatosha kuanza.',
          healthPromotionPlacements: ['weight_management'],
        },
      ],
      [
        'pads',
        'Pedi za kitambaa, tano',
        15_000,
        {
          description: 'Pamba laini, zinafuliwa na kutumika tena kwa miaka miwili.',
          healthPromotionPlacements: ['fertility_wellness'],
        },
      ],
      [
        'warm-bottle',
        'Chupa ya maji ya moto',
        13_000,
        {
          description: 'Hutuliza maumivu ya tumbo. Inabaki na joto saa nne.',
          healthPromotionPlacements: ['fertility_wellness'],
        },
      ],
    ],
  },
];
