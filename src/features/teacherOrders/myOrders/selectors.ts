import type { Slices } from '../../../app/store';

export const selectMyOrdersList = ({ myOrders: { state, controls } }: Slices) => ({
  myOrders: state.myOrders,
  empty: state.empty,
  loading: state.loading,
  loadingError: state.loadingError,
  controls,
});

export const selectMyOrderFull = ({ myOrders: { state, controls } }: Slices) => ({
  myOrder: state.myOrder,
  loadingOrder: state.loadingOrder,
  loadingOrderError: state.loadingOrderError,
  controls,
});
