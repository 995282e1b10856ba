import AppButton from '@/components/AppButton';
import Row from '@/components/Row';
import { useContentConfig } from '@/providers/ContentConfigProvider';

export type PlayerPanel = 'contents' | 'material' | null;

type PanelButtonsProps = {
  open: PlayerPanel;
  /** The lesson gives something to read. */
  hasMaterial: boolean;
  onChange: (panel: PlayerPanel) => void;
};

/** Below a lesson's video: all lessons, and what this one gives to read. One opens at a time. */
export default function PanelButtons({ open, hasMaterial, onChange }: PanelButtonsProps) {
  const { t } = useContentConfig();
  const button = (panel: Exclude<PlayerPanel, null>, title: string) => (
    <AppButton
      title={`${title} ${open === panel ? '▲' : '▼'}`}
      variant="secondary"
      size="sm"
      onPress={() => onChange(open === panel ? null : panel)}
    />
  );
  return (
    <Row>
      {button('contents', t('courses.player.contents'))}
      {hasMaterial ? button('material', t('courses.player.additionalDetails')) : null}
    </Row>
  );
}
