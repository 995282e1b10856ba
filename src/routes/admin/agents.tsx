/*
 * Draws the desk for two kinds of agents, delivery and registration: a switch between them, a form
 * that registers one by phone and places, and the list with buttons for activity and removal.
 * State and operations come from `useAgentsDesk`, and this component turns them into rows, labels
 * and inputs. The chosen kind runs through the copy keys, the icon and the placeholder, so both
 * kinds share one layout. While `busy` is not null, the register button and the row actions are
 * disabled together.
 */
import { Text } from 'react-native';

import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import { useAgentsDesk } from '@/components/admin/useAgentsDesk';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { SectionCard } from '@/components/FormKit';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function AdminAgentsScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  // `busy` is null or names the running operation: "save", or "toggle" or "remove" followed by a
  // space and the agent's id. These strings are compared literally below, so the hook must write
  // them in the same form. With "toggle 42", only agent 42's first button shows loading, while the
  // others are merely disabled.
  const { kind, choose, form, agents, reading, busy, save, toggle, remove } = useAgentsDesk();
  // For delivery this gives "manual.deliveryAgentsCount". `as const` keeps the type a set of exact
  // keys instead of any string, so a misspelt key can be caught by the type check.
  const counted = `manual.${kind}AgentsCount` as const;

  // Before the agents arrive the list gets an empty array, and the heading with their number is
  // left out, so no count of zero is claimed too early.
  return (
    <Desk
      title={localizedCopy('adminAgents.title')}
      rows={agents ?? []}
      reading={reading}
      empty={{
        icon: kind === 'delivery' ? '🛵' : '📝',
        title: localizedCopy(`adminAgents.${kind}.empty`),
      }}
      renderRow={(agent) => (
        <DeskRecord
          title={agent.name}
          subtitle={[agent.phone, agent.places].filter(Boolean).join('\n')}
          state={{
            label: localizedCopy(agent.active ? 'manual.active' : 'manual.inactive'),
            tone: agent.active ? 'success' : 'muted',
          }}
          about={[agent.name, agent.phone].filter(Boolean).join(', ')}
          actions={[
            {
              label: localizedCopy(agent.active ? 'adminAgents.turnOff' : 'lit.0fdceaaeba'),
              loading: busy === `toggle ${agent.id}`,
              disabled: busy !== null,
              // Active and inactive agents share this one handler; only the label changes with
              // `agent.active`, so the whole agent is passed on.
              onPress: () => toggle(agent),
            },
            {
              label: localizedCopy('adminAgents.removeRole'),
              tone: 'danger',
              loading: busy === `remove ${agent.id}`,
              disabled: busy !== null,
              // This screen asks no question of its own before calling `remove`.
              onPress: () => remove(agent),
            },
          ]}
        />
      )}
    >
      <Segments
        value={kind}
        onChange={choose}
        options={(['delivery', 'registration'] as const).map((value) => ({
          value,
          label: localizedCopy(`adminAgents.${value}.tab`),
        }))}
      />
      <SectionCard>
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy(`adminAgents.${kind}.form`)}
        </Text>
        <Text style={styles.explanation}>{localizedCopy(`adminAgents.${kind}.explanation`)}</Text>
        <AppInput
          ref={form.refOf('phone')}
          label={localizedCopy('lit.9511a0029d')}
          placeholder="0712345678"
          keyboardType="phone-pad"
          value={form.phone}
          onChangeText={form.setPhone}
        />
        <AppInput
          ref={form.refOf('places')}
          label={localizedCopy(`adminAgents.${kind}.places`)}
          placeholder={kind === 'delivery' ? 'Mbezi, Kibamba, Temboni' : 'Dar es Salaam'}
          value={form.places}
          onChangeText={form.setPlaces}
        />
        <AppButton
          title={localizedCopy(busy === 'save' ? 'manual.adminAgentsSaving' : `adminAgents.${kind}.register`)}
          disabled={busy !== null}
          onPress={save}
        />
      </SectionCard>
      {agents ? (
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy(counted, { count: agents.length })}
        </Text>
      ) : null}
    </Desk>
  );
}

/**
 * `title` serves both the heading of the form and the heading with the number of agents, so a
 * change here shows in both places.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  explanation: {
    marginBottom: spacing.xs,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
