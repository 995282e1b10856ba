/*
 * Draws two cards, one below the other, each with an icon, some text and a button. HelpDoors fixes
 * their order and the wording they share, and Door does the layout for both. Where a press leads
 * is left to the callbacks, so the signed-in and the public help screens can use the same pair.
 */
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import IconBox from '@/components/IconBox';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type HelpDoorsProps = {
  assistantText: string;
  /**
   * Serves twice: as the heading of the second door and as the label of its button.
   */
  personTitle: string;
  onAssistant: () => void;
  /**
   * HelpCenter opens a form on the same screen with this, while PublicHelp goes to another route.
   */
  onPerson: () => void;
};

/** The two ways to help: the assistant for a quick question, and a person. */
export default function HelpDoors({ assistantText, personTitle, onAssistant, onPerson }: HelpDoorsProps) {
  const { t } = useContentConfig();
  return (
    <>
      <Door
        icon="💬"
        eyebrow={t('helpCenter.quickHelp.label')}
        title={t('ai.support.title')}
        text={assistantText}
        action={{ title: t('helpCenter.quickHelp.button'), onPress: onAssistant }}
        first
      />
      <Door
        icon="🎧"
        eyebrow={t('helpCenter.seriousHelp.label')}
        title={personTitle}
        text={t('uiCopy.jazaMaelezoMafupiYaChangamotoYakoKb495f5')}
        action={{ title: personTitle, onPress: onPerson }}
      />
    </>
  );
}

type DoorProps = {
  icon: string;
  eyebrow: string;
  title: string;
  text: string;
  /**
   * Spread straight onto AppButton, so these names must stay the same as that component's props.
   */
  action: { title: string; onPress: () => void };
  /**
   * Gives the door the selected card and the primary button; without it the card is plain and its
   * button secondary.
   */
  first?: boolean;
};

function Door({ icon, eyebrow, title, text, action, first = false }: DoorProps) {
  const styles = useStyles();
  return (
    <Card selected={first} style={styles.card}>
      <View style={styles.head}>
        <IconBox icon={icon} />
        <View style={styles.texts}>
          <Text style={styles.eyebrow}>{eyebrow}</Text>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
        </View>
      </View>
      <AppButton {...action} variant={first ? 'primary' : 'secondary'} />
    </Card>
  );
}

/**
 * The text column takes the width left by the icon, and minWidth 0 lets it shrink so that long
 * text wraps inside the row.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', gap: spacing.sm },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  eyebrow: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.textMuted },
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
