/*
 * Gives each delivery status the tone in which its pill is shown.
 */
import type { DeliveryStatus } from '@/api/deliveries';
import type { PillTone } from '@/components/Pill';

export const DELIVERY_TONES: Record<DeliveryStatus, PillTone> = {
  new: 'success',
  awaiting_reassignment: 'warning',
  in_transit: 'info',
  delivered: 'success',
  rejected: 'danger',
};
