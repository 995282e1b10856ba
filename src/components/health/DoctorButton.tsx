import AppButton from '@/components/AppButton';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Stands last on the screens where somebody may need more than figures. */
export default function DoctorButton() {
  const { t } = useContentConfig();
  return (
    <AppButton
      title={`🩺 ${t('health.doctor.contactTitle')}`}
      onPress={() => instantPush('/health/contact')}
      style={{ marginTop: 12 }}
    />
  );
}
