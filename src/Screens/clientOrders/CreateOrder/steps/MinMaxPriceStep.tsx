import { View, type ViewStyle } from 'react-native';
import type { PriceRange } from '../../../../api';
import { type Slices, useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import {
  getChosenBands,
  getPriceOfBands,
  HIGHEST_PRICE,
  LOWEST_PRICE,
  type Prices,
  pressBand,
  Step,
} from '../../../../features/clientOrders/createOrder';
import { type StyleSets, useMediaQuery, useShownView } from '../../../../ui';
import { Price } from '../../../../widgets/Price';
import { COUNT_FAILURE, CountedOption } from './CountedOption';
import { StepScreen } from './StepScreen';

type SetPrice = Slices['createOrder']['priceControls']['setPrice'];

type RangeSelectProps = Prices & { onSetPrice: SetPrice };

const MinMaxPriceRangeSelect = ({ minPrice, maxPrice, onSetPrice }: RangeSelectProps) => (
  <View style={useMediaQuery(mediaQueries).select(rangeWidths)}>
    <Price
      price={{ minPrice: minPrice || LOWEST_PRICE, maxPrice: maxPrice || HIGHEST_PRICE }}
      minThreshold={LOWEST_PRICE}
      maxThreshold={HIGHEST_PRICE}
      onChange={(price) => onSetPrice(price.minPrice, price.maxPrice, true)}
    />
  </View>
);

const OtherPrice = (props: RangeSelectProps) => {
  const view = useShownView(true);
  return (
    <View ref={view}>
      <MinMaxPriceRangeSelect {...props} />
    </View>
  );
};

const getBandText = ({ priceFrom, priceTo }: PriceRange) =>
  [priceFrom > 0 && `от ${priceFrom}`, priceTo !== null && `до ${priceTo} рублей`].filter(Boolean).join(' ');

type BandSelectProps = Prices & { bands: readonly PriceRange[]; customPriceRange: boolean; onSetPrice: SetPrice };

/** Neighbouring prices that are usual among the teachers, or any other. */
const MinMaxPriceSelect = ({ bands, minPrice, maxPrice, customPriceRange, onSetPrice }: BandSelectProps) => {
  const chosen = getChosenBands(bands, customPriceRange ? { minPrice: null, maxPrice: null } : { minPrice, maxPrice });
  const handleBandPress = (index: number) => {
    const price = getPriceOfBands(bands, pressBand(chosen, index));
    onSetPrice(price.minPrice, price.maxPrice);
  };
  const handleOtherPress = () => {
    if (customPriceRange) onSetPrice(null, null);
    else onSetPrice(LOWEST_PRICE, HIGHEST_PRICE, true);
  };

  return (
    <View>
      {bands.map((band, index) => (
        <CountedOption
          key={band.priceFrom}
          type="checkbox"
          label={getBandText(band)}
          count={band.resultsNum}
          checked={!!chosen[index]}
          onPress={() => handleBandPress(index)}
        />
      ))}
      <CountedOption
        type="checkbox"
        label="указать другую стоимость"
        checked={customPriceRange}
        onPress={handleOtherPress}
      />
      {customPriceRange && <OtherPrice minPrice={minPrice} maxPrice={maxPrice} onSetPrice={onSetPrice} />}
    </View>
  );
};

export const MinMaxPriceStep = () => {
  const { bands, loading, error, retry, ...price } = useSelector(({ createOrder }) => ({
    bands: createOrder.state.priceRangesWithNumberOfTeachers,
    loading: createOrder.state.loadingPriceRangesWithNumberOfTeachers,
    error: createOrder.state.errorLoadingPriceRangesWithNumberOfTeachers,
    retry: createOrder.numberOfTeachersControls.retryLoadPriceRangesWithNumberOfTeachers,
    minPrice: createOrder.state.orderParams.minPrice,
    maxPrice: createOrder.state.orderParams.maxPrice,
    customPriceRange: createOrder.state.customPriceRange,
    onSetPrice: createOrder.priceControls.setPrice,
  }));
  return (
    <StepScreen
      step={Step.MinMaxPrice}
      heading="Сколько вы готовы платить за час?"
      loading={loading}
      failure={!!error && { message: COUNT_FAILURE, onRetry: retry }}
    >
      {bands.length > 0 ? (
        <MinMaxPriceSelect bands={bands} {...price} />
      ) : (
        <MinMaxPriceRangeSelect minPrice={price.minPrice} maxPrice={price.maxPrice} onSetPrice={price.onSetPrice} />
      )}
    </StepScreen>
  );
};

const rangeWidths: StyleSets<ViewStyle> = { mobile: { width: '100%' }, desktop: { width: 300 } };
