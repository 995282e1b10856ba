/*
 * Takes a free text, opens a help case with it through createDoctorHelpCase, and moves on to the
 * chat of the case whose id comes back. The text lives in state, while a ref remembers the last
 * attempt with its idempotency key, so that a repeated attempt can be recognised as the same
 * request. The button and the field are both locked while a send is under way.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { uniqueKey } from '@/api/core/uniqueKey';
import { createDoctorHelpCase } from '@/api/support';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import EmergencyNote from '@/components/health/EmergencyNote';
import HealthScaffold from '@/components/health/HealthScaffold';
import IconBox from '@/components/IconBox';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Compared with the trimmed text: "  ab " counts as 2 and keeps the button disabled, "abc" counts
 * as 3 and enables it.
 */
const SHORTEST = 3;

/** Asks a doctor; the answer comes in a talk of its own. */
export default function HealthProfessionalContactScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const userId = useAuth().currentUser?.id;
  const [text, setText] = useState('');
  // A ref and not state, since nothing on screen depends on it. It is filled before the request
  // and emptied only after success, so a failed attempt leaves its key behind.
  const unsent = useRef<{ message: string; key: string } | null>(null);
  const { busy, run } = useAction();
  const message = text.trim();

  const send = () =>
    run(
      'send',
      async () => {
        // The key belongs to the exact text. Sending "homa" again after a failure reuses the first
        // key, while changing it to "homa kali" makes a new one, as that is another question.
        if (unsent.current?.message !== message) unsent.current = { message, key: newKey(userId) };
        const { id } = await createDoctorHelpCase({ message, idempotencyKey: unsent.current.key });
        // From here on the same words count as a new question and get a new key.
        unsent.current = null;
        setText('');
        // Opening the chat is handed back to run as a follow-up instead of being done inside the
        // action.
        return () =>
          instantPush({ pathname: '/health/doctor-chat', params: { caseId: id, channel: 'doctor' } });
      },
      tellFailure('lit.f1a4e084d6', 'deep.7b9d52092277'),
    );

  return (
    <HealthScaffold
      title={t('health.doctor.contactTitle')}
      footer={
        <AppButton
          title={localizedCopy(busy ? 'manual.sending' : 'lit.96d9cfd7aa')}
          loading={busy !== null}
          disabled={message.length < SHORTEST}
          onPress={() => void send()}
        />
      }
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <IconBox icon="🩺" tinted />
          <Text accessibilityRole="header" style={styles.title}>
            {t('health.doctor.centerTitle')}
          </Text>
        </View>
        <AppInput
          accessibilityLabel={t('health.doctor.messagePlaceholder')}
          placeholder={t('health.doctor.messagePlaceholder')}
          value={text}
          multiline
          maxLength={3000}
          editable={!busy}
          onChangeText={setText}
          style={styles.message}
        />
      </Card>
      <EmergencyNote />
    </HealthScaffold>
  );
}

/**
 * The default covers a missing user id, which would otherwise put the word "undefined" into the
 * prefix.
 */
const newKey = (userId = '') => uniqueKey(`doctor_help_${userId}`);

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  // What hurts, and since when, takes more than a line.
  message: { minHeight: 180 },
}));
