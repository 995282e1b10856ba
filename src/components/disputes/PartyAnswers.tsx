import { Text, View } from 'react-native';

import type { Dispute, DisputeMessage } from '@/api/disputes';
import type { useActiveAudio } from '@/components/conversation/useActiveAudio';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { readTime } from '@/rules/time';
import { themedStyles } from '@/theme/themedStyles';

import DisputeBubble from './DisputeBubble';

type PartyAnswersProps = {
  dispute: Dispute;
  messages: readonly DisputeMessage[] | undefined;
  audio: ReturnType<typeof useActiveAudio>;
};

const SHOWN = 3;

/** The latest that was said, with the photos that belong to it: these push no words out. */
function latestOf(said: readonly DisputeMessage[]) {
  const first = said.filter(({ attachmentType }) => attachmentType !== 'image').at(-SHOWN);
  return said.slice(first ? said.indexOf(first) : 0);
}

/**
 * The last words of both sides: nobody decides after hearing one alone. A deal can have one case after another, in the
 * same room, so what was decided before stands above them.
 */
export default function PartyAnswers({ dispute, messages, audio }: PartyAnswersProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  if (!messages) return <Skeleton count={2} />;
  const seller = dispute.transactionType === 'service' ? 'uiCopy.mtoaHudumaK433051' : 'uiCopy.sellerKec3ef0';
  const names = { buyer: t('uiCopy.buyerK4186c9'), seller: t(seller) };
  const openedAt = readTime(dispute.createdAt) ?? 0;
  const isFromBefore = ({ createdAt }: DisputeMessage) => (readTime(createdAt) ?? openedAt) < openedAt;
  const silence = dispute.facts?.hasBeenClosed ? 'disputeCase.hasBeenClosed' : 'disputeCase.noAnswer';
  const decidedBefore = messages.filter((message) => message.type === 'decision' && isFromBefore(message));

  const part = (title: string, said: readonly DisputeMessage[]) => (
    <View key={title} style={styles.part}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {said.map((message) => (
        <DisputeBubble key={message.id} message={message} own={false} audio={audio} />
      ))}
      {said.length ? null : <Text style={styles.none}>{localizedCopy(silence)}</Text>}
    </View>
  );
  return (
    <>
      {decidedBefore.length ? part(localizedCopy('disputeCase.decidedBefore'), decidedBefore) : null}
      {(['buyer', 'seller'] as const).map((role) => {
        // The claim itself, a message of the system, stands above.
        const isAnswer = (message: DisputeMessage) =>
          message.senderRole === role && message.type !== 'system' && !isFromBefore(message);
        const said = latestOf(messages.filter(isAnswer));
        return said.length || role !== dispute.openedByRole ? part(names[role], said) : null;
      })}
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  part: { gap: spacing.xs },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  none: { fontSize: typography.fontSize.md, color: colors.textSecondary },
}));
