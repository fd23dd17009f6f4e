import { Screens } from '../app/navigation';
import { ClientOrder } from '../Screens/clientOrders/ClientOrder';
import ClientOrderCatalog from '../Screens/clientOrders/ClientOrderCatalog';
import ClientOrderConditions from '../Screens/clientOrders/ClientOrderConditions';
import ClientOrderTeachers from '../Screens/clientOrders/ClientOrderTeachers';
import { createTopTabs } from './topTabs';

/** All stay mounted: each keeps its place while the client looks at another. */
const kept = { preventDetachIfUnfocused: true };

const Tabs = createTopTabs([
  {
    name: Screens.ClientOrderConditions,
    component: ClientOrderConditions,
    options: { title: 'Условия заявки', ...kept },
  },
  {
    name: Screens.ClientOrderCatalog,
    component: ClientOrderCatalog,
    options: { title: 'Репетиторы', ...kept },
  },
  {
    name: Screens.ClientOrderTeachers,
    component: ClientOrderTeachers,
    options: { title: 'Отклики и приглашения', ...kept },
  },
]);

export default () => <ClientOrder Tabs={Tabs} />;
