import { NewOrdersList } from './NewOrdersList';

/** The orders that the teacher may ask for. */
const NewOrders = () => <NewOrdersList />;

export default NewOrders;
