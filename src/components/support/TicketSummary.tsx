/*
 * Presents what a ticket says and whom it concerns. The chosen language drives `useTranslation`,
 * which returns the words to show and the toggle between the two languages. Below the message come
 * the assistant's hand-over, if it was involved, and a record of facts that grows by the recovery
 * claim when the ticket is about lost numbers.
 */
import { Text } from 'react-native';

import type { PreloginSupportCase } from '@/api/support';
import DeskRecord from '@/components/admin/DeskRecord';
import Card from '@/components/Card';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { LOST_NUMBERS } from '@/rules/support';
import { themedStyles } from '@/theme/themedStyles';

import AiHandoffCard from './AiHandoffCard';
import TranslationToggle from './TranslationToggle';
import { AGENT_LANGUAGES, useAgentLanguage } from './useAgentLanguage';
import { useTranslation } from './useTranslation';

/** Who needs help with what. */
export default function TicketSummary({ ticket }: { ticket: PreloginSupportCase }) {
  const styles = useStyles();
  const { language, choose } = useAgentLanguage();
  // Gets the original text along with its translations and source language, so the choice of
  // language above changes `shown` without another read of the ticket.
  const { shown, toggle } = useTranslation(
    {
      text: ticket.message,
      translations: ticket.messageTranslations,
      sourceLanguage: ticket.messageSourceLanguage,
    },
    language,
  );
  // The second argument is the raw value, or a dash where that is missing or empty. The closing
  // time below guards with `&&` first, so a ticket that is still open passes its empty value on
  // instead of a dash.
  const moment = (value: string | undefined) => writtenMoment(value, value || '—');
  // Switches the label of the phone number and adds the claim to the facts.
  const lostNumbers = ticket.category === LOST_NUMBERS;
  // Built for each ticket but spread into the facts only for lost numbers. For the new number the
  // full `newPhone` wins, then the masked proposal, then a dash; a missing state reads
  // `RECOVERY_REQUESTED`.
  const claim = [
    { label: localizedCopy('lit.e7e3343f66'), value: ticket.recoveryState || 'RECOVERY_REQUESTED' },
    {
      label: localizedCopy('lit.e48522b83c'),
      value: ticket.recoveryPreviousSecondaryMasked || localizedCopy('deep.49a875428b2e'),
    },
    {
      label: localizedCopy('lit.2fb969dc8f'),
      value: ticket.newPhone || ticket.recoveryProposedPhoneMasked || '—',
    },
  ];
  return (
    <>
      <Segments value={language} onChange={choose} options={AGENT_LANGUAGES} />
      <Card>
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy('lit.e370a3470f')}
        </Text>
        <Text selectable style={styles.message}>
          {shown}
        </Text>
        <TranslationToggle toggle={toggle} />
      </Card>
      {ticket.aiAssistedEscalation ? <AiHandoffCard handoff={ticket.aiHandoff} /> : null}
      <DeskRecord
        title={ticket.category}
        facts={[
          // Whoever answers under a lost number may be a thief.
          { label: localizedCopy(lostNumbers ? 'lit.07d6a96550' : 'lit.9511a0029d'), value: ticket.phone },
          {
            label: localizedCopy('lit.60d31705c7'),
            value: ticket.name || localizedCopy('deep.f555f70e0ad2'),
          },
          ...(lostNumbers ? claim : []),
          { label: localizedCopy('lit.d829fa2c1a'), value: moment(ticket.createdAt) },
          { label: localizedCopy('lit.a1242712c4'), value: moment(ticket.statusUpdatedAt) },
          { label: localizedCopy('lit.5bfc82667a'), value: ticket.closedAt && moment(ticket.closedAt) },
          { label: localizedCopy('lit.40bdd5abe2'), value: ticket.closedByAdminName },
        ]}
      />
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  message: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.text },
}));
