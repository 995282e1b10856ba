/** How many characters each of them may have, for the forms of the app and for the service that checks them. */
export const LONGEST = {
  product: { name: 200, description: 5000 },
  shop: { name: 120, description: 2000 },
  course: { title: 200, description: 5000 },
} as const;
