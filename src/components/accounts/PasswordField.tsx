/*
 * Lays a button over the right end of an AppInput to switch between masked and readable text. The
 * text itself belongs to the caller; whether it is shown is kept here.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import AppInput, { type AppInputProps } from '@/components/AppInput';
import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Narrowed to these props so that masking, capitalisation and correction stay this component's
 * decision.
 */
type PasswordFieldProps = Pick<AppInputProps, 'value' | 'onChangeText' | 'onSubmitEditing' | 'autoFocus'> & {
  /** What the field asks for; also its placeholder. */
  label: string;
};

/** A masked text with an eye that shows it. */
export default function PasswordField({ label, ...inputProps }: PasswordFieldProps) {
  const styles = useStyles();
  // Starts masked each time the field is mounted. The button's label and glyph name what a press
  // will do or undo, so they change along with the masking.
  const [shown, setShown] = useState(false);
  return (
    <View>
      <AppInput
        {...inputProps}
        accessibilityLabel={label}
        placeholder={label}
        secureTextEntry={!shown}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        style={styles.text}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy(shown ? 'lit.1bddcddc27' : 'lit.3d29924810')}
        onPress={() => setShown(!shown)}
        style={styles.eye}
      >
        <Text style={styles.glyph}>{shown ? '🙈' : '👁️'}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The padding equals the width of the eye, so long text stops before the button instead of running
 * beneath it. Both use the input's height, which makes the button a square.
 */
const useStyles = themedStyles(({ sizing }) => ({
  text: { paddingRight: sizing.inputHeight },
  eye: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: sizing.inputHeight,
    height: sizing.inputHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  glyph: { fontSize: 20, lineHeight: 26 },
}));
