/*
 * Shows the conversation of one dispute to its buyer or its seller, with a composer in the footer.
 * The route component settles on an id and mounts the room, which loads the case through
 * useDispute and derives the viewer's role from it. Without a case or a role there is only an
 * explanation and a way to the activity page. What the composer sends goes back to the hook
 * through add.
 */
import { useLocalSearchParams } from 'expo-router';

import MessageList from '@/components/conversation/MessageList';
import { useActiveAudio } from '@/components/conversation/useActiveAudio';
import DealChatButton from '@/components/disputes/DealChatButton';
import DisputeBubble from '@/components/disputes/DisputeBubble';
import DisputeComposer from '@/components/disputes/DisputeComposer';
import DisputedDealButton from '@/components/disputes/DisputedDealButton';
import { useDispute } from '@/components/disputes/useDispute';
import EmptyList, { type EmptyListProps } from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { instantReplace } from '@/hooks/navigation';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

/** A case has the id of its transaction. */
export default function DisputeChatScreen() {
  useLocalizedCopyRevision();
  const ownTransaction = useOwnTransaction();
  // Without an id in the address, the user's own transaction names the case. This holds only
  // because the two share one id.
  const disputeId = firstParam(useLocalSearchParams().disputeId) || (ownTransaction?.id ?? '');
  // The key gives each case a room of its own, so hook state from one dispute, such as the active
  // audio, isn't carried into another.
  return <DisputeRoom key={disputeId} disputeId={disputeId} />;
}

/** Where buyer and seller argue until an administrator has decided. */
function DisputeRoom({ disputeId }: { disputeId: string }) {
  const { t } = useContentConfig();
  // The fallback matters for the role below. Before the case has arrived dispute?.buyerId is
  // undefined, and an undefined userId would equal it and make anybody the buyer; undefined === ''
  // is false, so the role stays null.
  const userId = useAuth().currentUser?.id ?? '';
  const { dispute, reading, messages, add } = useDispute(disputeId);
  const audio = useActiveAudio();

  const role = dispute?.buyerId === userId ? 'buyer' : dispute?.sellerId === userId ? 'seller' : null;
  // Spreading null adds nothing, so somebody who is neither buyer nor seller sees just the title,
  // without the product's name or the button to the deal.
  const header = {
    title: t('uiCopy.semaUsikikeK7ab9ab'),
    fallbackHref: '/activity' as const,
    ...(role && {
      subtitle: dispute?.product,
      action: <DisputedDealButton transactionId={disputeId} />,
    }),
  };

  if (!dispute || !role) {
    const toActivity = {
      title: t('uiCopy.nendaActivityK89152c'),
      onPress: () => instantReplace('/activity'),
    };
    // A case without a role means that the viewer isn't a party to it, and gets the lock; no case
    // at all gets the not-found text.
    const reason: EmptyListProps = dispute
      ? {
          icon: '🔒',
          title: t('uiCopy.hunaRuhusaYaKuonaDisputeHiiK610d52'),
          message: t('uiCopy.disputeRoomInaonekanaKwaBuyerSellerNaKd14ad3'),
        }
      : {
          icon: '⚖️',
          title: t('uiCopy.muamalaHaujapatikanaKe2d37f'),
          message: t('uiCopy.rudiKwenyeNotificationsAuActivityKishaUfungueK143da9'),
        };
    return (
      <Screen header={header} scroll={false}>
        <LoadState {...reading} skeleton={<Spinner large style={{ flexGrow: 1 }} />}>
          <EmptyList {...reason} action={toActivity} />
        </LoadState>
      </Screen>
    );
  }

  // The messages are copied before they are reversed, since reverse works in place and would turn
  // round the array that the hook holds: [a, b, c] is handed on as [c, b, a]. Until there are
  // messages, the missing value is passed on as it is. A resolved case gives the composer its
  // closing text and adds the button to the deal's chat.
  return (
    <Screen
      header={header}
      scroll={false}
      footer={
        <>
          <DisputeComposer
            disputeId={disputeId}
            role={role}
            helperText={t('uiCopy.buyerSellerNaAdminWataonaUjumbeHuuKb6612c')}
            onSent={add}
            closed={
              dispute.status === 'resolved'
                ? {
                    title: t('dispute.closed.title'),
                    message: t('uiCopy.uamuziWaMwishoWaAdminUmetolewaHistoriaKaea28e'),
                  }
                : null
            }
          />
          {dispute.status === 'resolved' ? <DealChatButton transactionId={dispute.transactionId} /> : null}
        </>
      }
    >
      <MessageList
        messages={messages && [...messages].reverse()}
        renderItem={({ item }) => (
          <DisputeBubble message={item} own={item.senderId === userId} audio={audio} />
        )}
        empty={
          <EmptyList
            icon="💬"
            title={t('uiCopy.hakunaUjumbeBadoK8edcd9')}
            message={t('uiCopy.andikaUjumbeWakoHapaChiniIliKuendeleaKd233ae')}
          />
        }
      />
    </Screen>
  );
}
