/*
 * Shows one dispute to the staff as a menu with five sections behind it, all within a single
 * route. The section state selects what is drawn, and the back button of the header leads from a
 * section to the menu, and from the menu out of the case. Messages and dispute come from the
 * caller. Sent messages go back up through onSent, and a decision triggers reload.
 */
import { useState } from 'react';

import type { Dispute, DisputeMessage } from '@/api/disputes';
import MessageList from '@/components/conversation/MessageList';
import { useActiveAudio } from '@/components/conversation/useActiveAudio';
import EmptyList from '@/components/EmptyList';
import ListRow from '@/components/ListRow';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { hasAdminPermission } from '@/rules/routeGroups';

import CaseDecision from './CaseDecision';
import CaseSummary, { CaseComplaint } from './CaseSummary';
import DealChatButton from './DealChatButton';
import DisputeBubble from './DisputeBubble';
import DisputeComposer from './DisputeComposer';
import DisputedDeal from './DisputedDeal';
import PartyAnswers from './PartyAnswers';

type DisputeCaseProps = {
  dispute: Dispute;
  /** Oldest first; undefined until they are known. */
  messages: DisputeMessage[] | undefined;
  /**
   * Called with the message as the service returned it, not with what was typed.
   */
  onSent: (message: DisputeMessage) => void;
  /**
   * Handed to CaseDecision as onDecided, so it runs once a decision has gone through and not after
   * a failed one.
   */
  reload: () => void;
};

/**
 * Except for MENU and ACTIONS these names are also the titles on screen, by way of titleOf:
 * renaming one changes what the staff reads.
 */
type Section = 'MENU' | 'SUMMARY' | 'CONVERSATION' | 'EVIDENCE' | 'TRANSACTION' | 'ACTIONS';

/** One dispute as the staff works on it: a menu, and behind it what was agreed, said, shown and decided. */
export default function DisputeCase({ dispute, messages, onSent, reload }: DisputeCaseProps) {
  const { currentUser } = useAuth();
  // Called above the switch because hooks must run in the same order on every render, whichever
  // section is drawn. The one instance is shared by every section that shows bubbles.
  const audio = useActiveAudio();
  const [section, setSection] = useState<Section>('MENU');
  const resolved = dispute.status === 'resolved';
  const mayDecide = hasAdminPermission(currentUser, 'disputes.decide');
  // Stays undefined as long as the messages are, so the menu shows no count yet instead of a false
  // 0. Of five messages, two of them with an attachmentUrl, it holds those two, oldest first.
  const evidence = messages?.filter(({ attachmentUrl }) => attachmentUrl);
  const header = {
    title: titleOf(section),
    // Sections are state and not routes, so going back from one of them has to be done by hand;
    // only the menu navigates.
    onBack: () => (section === 'MENU' ? instantBackOr('/admin/disputes') : setSection('MENU')),
  };

  switch (section) {
    case 'MENU':
      return (
        <Screen header={header}>
          <ListRow
            icon="📋"
            title={localizedCopy('lit.1450844d24')}
            subtitle={localizedCopy('tpl.f4af6ba997', { v0: dispute.reason, v1: dispute.status })}
            onPress={() => setSection('SUMMARY')}
          />
          <ListRow
            icon="💬"
            title={localizedCopy('lit.2897a7efa1')}
            subtitle={messages && localizedCopy('tpl.0d38fd7299', { v0: messages.length })}
            onPress={() => setSection('CONVERSATION')}
          />
          <ListRow
            icon="📎"
            title={localizedCopy('lit.c4418db3b9')}
            subtitle={evidence && localizedCopy('tpl.697d45c1b4', { v0: evidence.length })}
            onPress={() => setSection('EVIDENCE')}
          />
          <ListRow
            icon="📄"
            title={localizedCopy('lit.bac722ed74')}
            subtitle={dispute.transactionId}
            onPress={() => setSection('TRANSACTION')}
          />
          {mayDecide ? (
            <ListRow
              icon="⚖️"
              title={localizedCopy('lit.d52e927542')}
              subtitle={localizedCopy(resolved ? 'lit.9f8d7a5e03' : 'lit.560b9e9133')}
              wholeSubtitle
              onPress={() => setSection('ACTIONS')}
            />
          ) : null}
        </Screen>
      );

    case 'SUMMARY':
      return (
        <Screen header={header}>
          <CaseSummary dispute={dispute} />
        </Screen>
      );

    case 'CONVERSATION':
    case 'EVIDENCE': {
      // Both sections are the same list. The conversation shows all messages and, while the case
      // is open, the composer. The evidence shows the filtered ones without words, without a
      // composer and with no bubble marked as one's own.
      const talk = section === 'CONVERSATION';
      const shown = talk ? messages : evidence;
      const none = localizedCopy(talk ? 'lit.8edcd9faae' : 'lit.b548199bc9');
      // MessageList is given the newest first. The spread makes a copy before reverse, which works
      // in place and would otherwise turn round the array that belongs to the caller: [1, 2, 3] is
      // handed on as [3, 2, 1] and stays as it was. While shown is undefined, that is passed on as
      // it is.
      return (
        <Screen
          header={header}
          scroll={false}
          footer={
            talk && !resolved ? (
              <DisputeComposer
                disputeId={dispute.id}
                role="admin"
                helperText={localizedCopy(mayDecide ? 'lit.6f540990cb' : 'lit.a2854c2f87')}
                onSent={onSent}
              />
            ) : null
          }
        >
          <MessageList
            messages={shown && [...shown].reverse()}
            renderItem={({ item }) => (
              <DisputeBubble
                message={item}
                own={talk && item.senderId === currentUser?.id}
                wordless={!talk}
                audio={audio}
              />
            )}
            empty={<EmptyList icon={talk ? '💬' : '📎'} title={none} />}
          />
        </Screen>
      );
    }

    case 'TRANSACTION':
      return (
        <Screen header={header} footer={<DealChatButton transactionId={dispute.transactionId} />}>
          <DisputedDeal dispute={dispute} />
        </Screen>
      );

    case 'ACTIONS':
      // The decision stands last, below the complaint, the answers of both sides and the deal. It
      // still gets mayDecide, as the permission can be lost while this section is open, and the
      // menu row is hidden only from then on.
      return (
        <Screen header={header}>
          <CaseComplaint dispute={dispute} />
          <PartyAnswers dispute={dispute} messages={messages} audio={audio} />
          <DisputedDeal dispute={dispute} />
          <CaseDecision dispute={dispute} mayDecide={mayDecide} onDecided={reload} />
        </Screen>
      );
  }
}

/** Four of the sections go by the same word in every language. */
function titleOf(section: Section): string {
  if (section === 'MENU') return localizedCopy('lit.3e05bb74e1');
  if (section === 'ACTIONS') return localizedCopy('lang.admin.takeAction');
  // Keeps the first letter and lowers the rest: 'SUMMARY' becomes 'Summary', 'TRANSACTION' becomes
  // 'Transaction'.
  return section.charAt(0) + section.slice(1).toLowerCase();
}
