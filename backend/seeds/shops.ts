import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import type { Shop, ShopProduct } from '@/api/shops';
import { categoriesOf, productsOf, shopsOf, subcategoriesOf } from '../areas/shops';
import type { Service } from '../core/service';

const PICTURES = resolve(__dirname, '../pictures');

const CATEGORIES: [id: string, name: string, icon: string, subcategories: [id: string, name: string][]][] = [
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
    ],
  ],
  [
    'fashion',
    'Mavazi na mikoba',
    '👜',
    [
      ['kanga', 'Kanga na vitenge'],
      ['bags', 'Mikoba na vikapu'],
    ],
  ],
  ['books', 'Vitabu na digital', '📚', [['ebooks', 'Vitabu vya PDF']]],
];

const SHOPS: Pick<Shop, 'id' | 'name' | 'description' | 'location' | 'storeType' | 'ownerUserId'>[] = [
  {
    id: 'baraka-electronics',
    name: 'Baraka Electronics',
    description: 'Simu, redio na taa za sola, na warranty ya mwaka mmoja.',
    location: 'Kariakoo, Dar es Salaam',
    storeType: 'RETAIL',
    ownerUserId: 'baraka',
  },
  {
    id: 'neema-nyumbani',
    name: 'Neema Nyumbani',
    description: 'Vyombo vya jikoni, kanga na vikapu vya mikono.',
    location: 'Mwenge, Dar es Salaam',
    storeType: 'RETAIL',
    ownerUserId: 'neema',
  },
  {
    id: 'hamisi-jumla',
    name: 'Hamisi Jumla',
    description: 'Bidhaa za usafi kwa bei ya jumla.',
    location: 'Tandika, Dar es Salaam',
    storeType: 'WHOLESALE',
    ownerUserId: 'hamisi',
  },
];

/** Each has a picture of its own name in the folder of pictures. */
const PRODUCTS: (Pick<ShopProduct, 'id' | 'shopId' | 'categoryId' | 'name' | 'price'> &
  Partial<ShopProduct>)[] = [
  {
    id: 'phone',
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'phones',
    name: 'Simu janja 128GB',
    description: 'Kioo cha inchi 6.5, kamera tatu, betri ya siku mbili. Inakuja na charger na kava.',
    price: 345_000,
    promotionActive: true,
    freeShipping: true,
  },
  {
    id: 'kanga',
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'kanga',
    name: 'Doti ya kanga',
    description: 'Pamba safi, rangi haichuji. Chagua mtindo unaoupenda.',
    price: 18_000,
    promotionActive: true,
  },
  {
    id: 'speaker',
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'sound',
    name: 'Redio ya Bluetooth',
    description: 'Sauti kubwa, haiingii maji, inacheza saa 12 bila kuchaji.',
    price: 65_000,
  },
  {
    id: 'pots',
    shopId: 'neema-nyumbani',
    categoryId: 'home',
    subcategoryId: 'kitchen',
    name: 'Seti ya sufuria tatu',
    description: 'Steel nzito isiyoshika kutu, na mifuniko yake.',
    price: 85_000,
    regularPrice: 98_000,
  },
  {
    id: 'lantern',
    shopId: 'baraka-electronics',
    categoryId: 'electronics',
    subcategoryId: 'solar',
    name: 'Taa ya sola',
    description: 'Inawaka usiku mzima. Panel yake ndogo inachaji pia simu.',
    price: 38_000,
    regularPrice: 45_000,
  },
  {
    id: 'basket',
    shopId: 'neema-nyumbani',
    categoryId: 'fashion',
    subcategoryId: 'bags',
    name: 'Kikapu cha mkono',
    description: 'Kimesukwa kwa ukili na akina mama wa Iringa, mikono ya ngozi.',
    price: 40_000,
  },
  {
    id: 'thermos',
    shopId: 'neema-nyumbani',
    categoryId: 'home',
    subcategoryId: 'kitchen',
    name: 'Chupa ya chai na vikombe',
    description: 'Chai inabaki moto saa 12. Lita moja na nusu, na vikombe viwili.',
    price: 32_000,
  },
  {
    id: 'book',
    shopId: 'baraka-electronics',
    categoryId: 'books',
    subcategoryId: 'ebooks',
    name: 'Kitabu cha mapishi (PDF)',
    description: 'Mapishi ya Pwani: vyakula 60 vya Kiswahili, hatua kwa hatua, na picha.',
    price: 12_000,
    productType: 'DIGITAL',
    digitalDeliveryMethod: 'FILE',
    digitalConfigurationStatus: 'READY',
    digitalCurrentVersion: 1,
    digitalDownloadLimit: 5,
    digitalUpdatePolicy: 'LATEST_VERSION',
    digitalCustomerInstructions: 'Pakua faili na ufungue kwa app yoyote ya PDF.',
  },
  {
    id: 'soap',
    shopId: 'hamisi-jumla',
    categoryId: 'home',
    subcategoryId: 'cleaning',
    name: 'Sabuni za mche',
    description: 'Katoni ya miche 24, manjano na bluu.',
    price: 36_000,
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
  {
    id: 'buckets',
    shopId: 'hamisi-jumla',
    categoryId: 'home',
    subcategoryId: 'cleaning',
    name: 'Ndoo za lita 20',
    description: 'Plastiki ngumu, rangi mchanganyiko.',
    price: 54_000,
    wholesaleSaleUnit: 'DOZEN',
    wholesaleMoq: 2,
    wholesalePriceTiers: [
      { minQuantity: 2, unitPrice: 54_000 },
      { minQuantity: 10, unitPrice: 50_000 },
    ],
    stock: 60,
  },
];

export function seedShops(service: Service): void {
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

  for (const shop of SHOPS) {
    shopsOf(service).put({ ...shop, isActive: true, isVerified: true, rentStatus: 'active' });
  }

  for (const product of PRODUCTS) {
    const path = `shop_assets/products/${product.id}.webp`;
    service.files.put(path, readFileSync(`${PICTURES}/${product.id}.webp`), 'image/webp');
    productsOf(service).put({
      productType: 'PHYSICAL',
      isActive: true,
      isAvailable: true,
      listingCurrency: 'TZS',
      listingAmount: product.price,
      ...product,
      imageUrls: [service.files.address(path)],
    });
  }

  service.store.collection('settings').put({
    id: 'product_promotion',
    productPromotionEnabled: true,
    productPromotionDailyPrice: 2_000,
  } as { id: string });
}
