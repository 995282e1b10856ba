/*
 * Asks where a service is done, with two pills for the type and one text field for the location.
 * It keeps no state of its own: each press or keystroke hands the parent a whole new `Place`,
 * copied from `value` with one part changed. The ref goes to the text field, which is what a
 * parent can point the person to.
 */
import { Text, View } from 'react-native';

import ChoicePill from '@/components/ChoicePill';
import InputField from '@/components/InputField';
import type { FieldRef } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * One location serves both types, so typed text outlives a change of type: from
 * 'physical_location' with 'Dar', the second pill gives 'remote_digital' with 'Dar'.
 */
export type Place = { type: 'physical_location' | 'remote_digital'; location: string };

type PlaceFieldProps = { ref?: FieldRef; value: Place; onChange: (value: Place) => void };

/** Where a service is done: at a place, or from afar. */
export default function PlaceField({ ref, value, onChange }: PlaceFieldProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // One test drives both pills, the label and the placeholder, so exactly one pill is selected and
  // the texts agree with it.
  const onSite = value.type === 'physical_location';
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{t('uiCopy.hudumaItafanyikaWapiK14ad78')}</Text>
      <View style={styles.types}>
        <ChoicePill
          title={t('uiCopy.eneoHalisiK6a479e')}
          selected={onSite}
          onPress={() => onChange({ ...value, type: 'physical_location' })}
        />
        <ChoicePill
          title={t('uiCopy.remoteDigitalK407167')}
          selected={!onSite}
          onPress={() => onChange({ ...value, type: 'remote_digital' })}
        />
      </View>
      <View style={styles.location}>
        <InputField
          ref={ref}
          label={onSite ? t('uiCopy.eneoLaHudumaKf4ea5d') : t('uiCopy.eneoLinkSiLazimaK580336')}
          placeholder={onSite ? t('uiCopy.mfanoMikocheniDarEsSalaamKb13842') : t('uiCopy.mfanoOnlineKd96826')}
          value={value.location}
          autoCapitalize="sentences"
          onChangeText={(location) => onChange({ ...value, location })}
        />
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  field: { gap: spacing.xs },
  title: { fontSize: 14, fontWeight: '700', color: colors.text },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  location: { marginTop: spacing.xs },
}));
