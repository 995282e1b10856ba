import AppButton from '@/components/AppButton';
import Row from '@/components/Row';
import { useContentConfig } from '@/providers/ContentConfigProvider';

type LessonStepsProps = {
  disabled: boolean;
  /** Each left out where there is nothing to go to. */
  onPrevious?: () => void;
  onNext?: () => void;
};

/** To the lesson before and to the next. */
export default function LessonSteps({ disabled, onPrevious, onNext }: LessonStepsProps) {
  const { t } = useContentConfig();
  return (
    <Row>
      <AppButton
        title={t('courses.player.previous')}
        variant="secondary"
        size="sm"
        disabled={!onPrevious || disabled}
        onPress={onPrevious}
      />
      <AppButton title={t('courses.player.next')} size="sm" disabled={!onNext || disabled} onPress={onNext} />
    </Row>
  );
}
