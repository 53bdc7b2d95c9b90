import { useTranslation } from 'react-i18next';
import { FilterSectionBlock } from '../rows/FilterSectionBlock';
import { RangeIntFilter } from '../rows/RangeIntFilter';
import type { SectionProps } from '../rows/rowProps';

/** The price, and that of a square metre where it is asked for, both in the same currency. */
export function PriceFilter({ filters: { price, sq_price: squarePrice, currency }, ...props }: SectionProps) {
  const { t } = useTranslation();
  if (!price) return null;

  return (
    <FilterSectionBlock>
      <RangeIntFilter
        {...props}
        title={t('price')}
        ranges={[price, ...(squarePrice ? [squarePrice] : [])].map((rangeValues) => ({ rangeValues }))}
        rangeUnits={currency}
      />
    </FilterSectionBlock>
  );
}
