/*
 * Holds the building blocks shared by the sections of system controls: a card with a switch, a
 * heading, a note and a number field. None of them keeps state of its own. The number field reads
 * and writes its text through the controls it is given, so a section can later fetch the same text
 * by name when it saves.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { ToggleField } from '@/components/FormKit';
import { themedStyles } from '@/theme/themedStyles';

import type { SystemControls } from './useSystemControls';

type ControlCardProps = {
  title: string;
  subtitle: string;
  value: boolean;
  disabled: boolean;
  onChange: (value: boolean) => void;
  /** Stands out: something is off that should be on, or the other way round. */
  warning?: boolean;
};

/** One switch, and what it does. */
export default function ControlCard({ warning = false, ...toggle }: ControlCardProps) {
  const styles = useStyles();
  return (
    <Card style={warning && styles.warning}>
      <ToggleField {...toggle} />
    </Card>
  );
}

export function SectionTitle({ children }: { children: string }) {
  return (
    <Text accessibilityRole="header" style={useStyles().title}>
      {children}
    </Text>
  );
}

export function SectionNote({ children }: { children: ReactNode }) {
  return <Text style={useStyles().note}>{children}</Text>;
}

type NumberFieldProps = {
  controls: SystemControls;
  /**
   * The key under which the text is kept. The section that saves must ask textOf for the same
   * name.
   */
  name: string;
  saved: number;
  label: string;
  helperText?: string;
  /** With a point, for percentages. */
  fraction?: boolean;
};

/**
 * Cleans the text at each keystroke. The first comma becomes a point, then whatever isn't allowed
 * is dropped: '2,5%' gives '2.5' with fraction, and '1,000' gives '1000' without it. A minus sign
 * is dropped too. Several points survive with fraction, so '1.2.3' is possible and the saving code
 * has to reject it.
 */
export function NumberField({ controls, name, saved, fraction = false, ...words }: NumberFieldProps) {
  const { numbers, busy } = controls;
  return (
    <AppInput
      {...words}
      keyboardType={fraction ? 'decimal-pad' : 'number-pad'}
      value={numbers.textOf(name, saved)}
      editable={busy === null}
      onChangeText={(text) =>
        numbers.type(name, text.replace(',', '.').replace(fraction ? /[^\d.]/g : /\D/g, ''))
      }
    />
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  warning: { borderWidth: 2, borderColor: colors.warning },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  note: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
