/** Names one thing that a buyer did, so that it counts once. */
export const metricKey = (action: string, productId: string) =>
  `${action}_${productId}_${Date.now()}_${Math.random().toString(36).slice(2)}`;
