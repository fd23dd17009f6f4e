import { useState } from 'react';
import { FilterFab, NewOrdersFilter } from './filter';
import { NewOrdersList } from './NewOrdersList';

/** The orders that the teacher may ask for. */
const NewOrders = () => {
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <>
      <NewOrdersList />
      <FilterFab onPress={() => setIsFilterOpen(true)} />
      <NewOrdersFilter visible={isFilterOpen} onRequestClose={() => setIsFilterOpen(false)} />
    </>
  );
};

export default NewOrders;
