/*
 * Shows the head of a chat: the other party, the product and shop, the transaction if there is
 * one, and the rules that apply. Three cases steer the wording: an enquiry, a service transaction
 * and any other transaction. Everything is derived from the conversation passed in, so the card
 * follows each new copy of it and keeps no state.
 */
import { Text, View } from 'react-native';

import type { ChatConversation } from '@/api/chats';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { themedStyles } from '@/theme/themedStyles';

/** What a chat is about, with whom, and what it can and cannot do. */
export default function ChatSubject({ conversation }: { conversation: ChatConversation }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { viewerRole, productImage, productName, shopName, productEnquiryId } = conversation;
  const { transactionId, transactionAmount } = conversation;
  const isEnquiry = conversation.type === 'product_enquiry';
  // Enquiries are ruled out first, so an enquiry gets the enquiry label and rules even if its
  // transactionType is service.
  const ofService = !isEnquiry && conversation.transactionType === 'service';
  // What was asked about is paid for, and is talked about as in its own chat.
  const ordered = isEnquiry && Boolean(transactionId);
  // A viewer whose role is buyer, or is not known, sees the seller's name. An empty name is
  // replaced by a general word for a participant when it is drawn.
  const partner = viewerRole === 'seller' ? conversation.buyerName : conversation.sellerName;

  // Holds a copy key, which localizedCopy resolves below, whereas rules already holds the finished
  // text.
  const label = isEnquiry
    ? 'lang.chat.productEnquiryTitle'
    : ofService
      ? 'lang.chat.serviceTransactionTitle'
      : 'lang.chat.transactionTitle';
  // Uses the same three cases as the label; a fourth kind of chat has to be added in both places.
  const rules = isEnquiry
    ? t('uiCopy.mazungumzoHayaNiKwaAjiliYaKuuliziaK435569')
    : localizedCopy(ofService ? 'chat.serviceRules' : 'chat.transactionRules');

  // For an enquiry with a transaction, the label and the rules are left out, while the
  // transaction's id and amount still show. The optional facts are tested for truth, so an empty
  // name or an amount of 0 draws nothing. The button below the card leads the other way, from a
  // transaction back to the enquiry it came from, and needs productEnquiryId for that.
  return (
    <>
      <Card>
        {ordered ? null : <Text style={styles.label}>{localizedCopy(label)}</Text>}
        <View style={styles.row}>
          {productImage ? <CachedImage source={{ uri: productImage }} style={styles.picture} /> : null}
          <View style={styles.facts}>
            <View style={styles.partner}>
              <Text numberOfLines={1} style={styles.name}>
                {partner || localizedCopy('chat.participant')}
              </Text>
              {conversation.unread ? <Pill label={t('uiCopy.ujumbeMpyaK261f90')} tone="success" /> : null}
            </View>
            {productName ? <Text style={styles.fact}>{normalizeHeadingCase(productName)}</Text> : null}
            {shopName ? <Text style={styles.fact}>{normalizeHeadingCase(shopName)}</Text> : null}
            {transactionId ? (
              <View style={styles.deal}>
                <Text selectable style={styles.fact}>
                  {t('uiCopy.muamalaK4d3456')} {transactionId}
                </Text>
                {transactionAmount ? <Text style={styles.amount}>{tzs(transactionAmount)}</Text> : null}
              </View>
            ) : null}
          </View>
        </View>
        {ordered ? null : (
          <Text style={[styles.rules, isEnquiry ? styles.warning : styles.info]}>{rules}</Text>
        )}
      </Card>
      {!isEnquiry && productEnquiryId ? (
        <AppButton
          title={t('uiCopy.angaliaProductEnquiryYaAwaliK3973e9')}
          variant="secondary"
          size="sm"
          onPress={() =>
            instantPush({ pathname: '/chat/product-enquiry', params: { conversationId: productEnquiryId } })
          }
        />
      ) : null}
    </>
  );
}

/**
 * The name may shrink, so a long one is cut to its one line and leaves room for the unread pill
 * beside it. The deal row wraps when id and amount do not fit side by side. Hidden overflow lets
 * the rounded corners clip the background of the rules, which iOS does not do for text by itself.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  label: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    fontWeight: '800',
    color: colors.textMuted,
  },
  row: { flexDirection: 'row', gap: spacing.sm },
  picture: { width: 64, height: 64, borderRadius: radius.sm, backgroundColor: colors.surfaceAlt },
  facts: { flex: 1, gap: 2 },
  partner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.xs },
  name: { flexShrink: 1, fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  fact: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  deal: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  amount: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: '800',
    color: colors.text,
  },
  rules: {
    padding: spacing.sm,
    borderRadius: radius.sm,
    overflow: 'hidden',
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.text,
  },
  warning: { backgroundColor: colors.warningSoft },
  info: { backgroundColor: colors.infoSoft },
}));
