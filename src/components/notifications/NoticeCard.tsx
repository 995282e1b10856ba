/*
 * Shows one notification as a pressable card, with a dot and a tinted ground while it is unread.
 * The card keeps no state: whether it was read comes with the notice, and the parent says whether
 * it is opening and what a press does. While it opens, the time gives way to a word saying so and
 * the card is disabled, which keeps a second press from starting the same thing again.
 */
import { Text, View } from 'react-native';

import type { Notification } from '@/api/notifications';
import Card from '@/components/Card';
import IconBox from '@/components/IconBox';
import UnreadDot from '@/components/UnreadDot';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

type NoticeCardProps = {
  notice: Notification;
  /** This one is on its way to its screen. */
  opening: boolean;
  onPress(): void;
};

/**
 * Looked up by `notice.type`. `Partial` makes each lookup possibly undefined for the type checker,
 * and a type without an entry gets the bell, so a new type works before it has an icon here.
 */
const ICONS: Partial<Record<string, string>> = {
  payment_confirmed: '✅',
  payment_failed: '⚠️',
  seller_delivered: '📦',
  delivery_in_transit: '📦',
  delivery_delivered: '📦',
  delivery_job: '🛵',
  delivery_missed_pickup: '🛵',
  delivery_rejected: '🛵',
  service_completed: '🛠️',
  service_due_reminder: '⏰',
  service_review_reminder: '⏰',
  service_overdue: '⚠️',
  buyer_confirmed: '🎉',
  dispute_opened: '⚠️',
  dispute_message: '💬',
  dispute_decision: '⚖️',
  dispute_resolved: '🛡️',
  support_message: '💬',
  support_closed: '✅',
  product_enquiry_opened: '💬',
  product_enquiry_message: '💬',
  transaction_chat_message: '💬',
  payout_completed: '💸',
  payout_failed: '⚠️',
  payout_profile_changed: '🏦',
  refund_completed: '↩️',
  activity_stopped: '⚠️',
  system: '🔐',
  secondary_phone_removed: '🔐',
  account_recovery_approved: '🔐',
};

export default function NoticeCard({ notice, opening, onPress }: NoticeCardProps) {
  const styles = useStyles();
  // Anything but `true` counts as unread, including a `read` that is missing or null.
  const unread = notice.read !== true;
  // Used both in the visible line and in the spoken label, so the two change together when opening
  // starts.
  const time = opening ? localizedCopy('manual.opening') : writtenMoment(notice.createdAt, '');
  // The parts are joined into one sentence-like label: "Paid", "Order 5" and "10:00" become "Paid.
  // Order 5. 10:00". Dot and tint can only be seen, so the unread state is also passed as `value`.
  return (
    <Card
      label={[notice.title, notice.message, time].join('. ')}
      value={unread ? localizedCopy('kit.new') : undefined}
      disabled={opening}
      onPress={onPress}
      style={[styles.card, unread && styles.unread]}
    >
      <IconBox icon={ICONS[notice.type] ?? '🔔'} />
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text style={styles.title}>{notice.title}</Text>
          {unread ? <UnreadDot /> : null}
        </View>
        <Text style={styles.message}>{notice.message}</Text>
        <Text style={styles.time}>{time}</Text>
      </View>
    </Card>
  );
}

/**
 * The title takes the free width, which holds the dot at the right edge.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { flexDirection: 'row', gap: spacing.sm, padding: spacing.sm },
  unread: { backgroundColor: colors.primarySoft },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: {
    flex: 1,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  message: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  time: { marginTop: 2, fontSize: typography.fontSize.caption, color: colors.textMuted },
}));
