/*
 * Fills `PromotionInfo` with the translated texts of the homepage service; only the title comes
 * from the caller.
 */
import { useTranslation } from 'react-i18next';
import { PromotionInfo } from '../widgets/PromotionInfo';

/**
 * `as const` keeps the keys as literal types instead of widening them to `string`.
 */
const points = ['add_to_homepage_benefit_1', 'add_to_homepage_benefit_2', 'add_to_homepage_benefit_3'] as const;

export function HomePromotionView({ title }: { title: string }) {
  const { t } = useTranslation();

  return (
    <PromotionInfo
      title={title}
      titleType="h-md"
      subTitle={t('add_to_homepage_description')}
      points={points.map((point) => t(point))}
      pointerColor="#0078F9"
    />
  );
}
