import type { EditableTeachingPlace, FullAddress } from '../../../../api';

type Place = { fullAddress?: Partial<FullAddress> | null };

export const getAddressString = ({ fullAddress }: Place) => {
  const { city, street, number, block, building } = fullAddress ?? {};
  return [city, street, number && `д ${number}`, block && `к ${block}`, building && `стр ${building}`]
    .filter(Boolean)
    .join(', ');
};

export const getStationsString = ({ stationsInRange }: Pick<EditableTeachingPlace, 'stationsInRange'>) =>
  stationsInRange.map(({ name }) => name).join(', ');
