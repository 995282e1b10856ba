import { discountOf, type ProductForm } from '@/rules/productForm';

/** "TZS 1,000 → TZS 800 • SALE 20%", as the list will show it. */
export const salePreview = (form: ProductForm, amount: (typed: string) => string) =>
  `${amount(form.price)} → ${amount(form.salePrice)} • SALE ${discountOf(form)}%`;
