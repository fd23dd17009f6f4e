import { View } from 'react-native';
import { NumberInput } from '../../ui';
import { OptionButtons } from './OptionButtons';
import { getPriceSets } from './priceSets';

type Prices = { minPrice: number; maxPrice: number };

type MinMaxPriceSelectProps = {
  areaId?: number | null;
  minPrice?: number | null;
  maxPrice?: number | null;
  onSetMinMaxPrice: (prices: Prices) => void;
  onSetMinMaxPriceFromNumberInput: (prices: Prices) => void;
};

/** The highest price of a lesson: one of those usual in the area, or any other. */
export const MinMaxPriceSelect = ({
  areaId,
  minPrice,
  maxPrice,
  onSetMinMaxPrice,
  onSetMinMaxPriceFromNumberInput,
}: MinMaxPriceSelectProps) => (
  <View>
    <OptionButtons
      layout="column"
      options={Object.values(getPriceSets({ areaId })).map(({ max }) => ({ value: max, label: `до ${max}₽` }))}
      chosen={minPrice === 0 ? [maxPrice] : []}
      onPress={(max) => onSetMinMaxPrice({ minPrice: 0, maxPrice: max })}
    />
    <View style={{ marginTop: 15 }}>
      <NumberInput
        label="До"
        placeholder="5000 ₽/час"
        value={maxPrice}
        minValue={0}
        onChange={(max) => onSetMinMaxPriceFromNumberInput({ minPrice: 0, maxPrice: max })}
      />
    </View>
  </View>
);
