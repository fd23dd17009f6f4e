import { Screens } from '../app/navigation';
import { ClientOrder } from '../Screens/clientOrders/ClientOrder';
import ClientOrderConditions from '../Screens/clientOrders/ClientOrderConditions';
import { screen } from './screen';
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
    component: screen(() => import('../Screens/clientOrders/ClientOrderCatalog')),
    options: { title: 'Репетиторы', ...kept },
  },
  {
    name: Screens.ClientOrderTeachers,
    component: screen(() => import('../Screens/clientOrders/ClientOrderTeachers')),
    options: { title: 'Отклики и приглашения', ...kept },
  },
]);

export default () => <ClientOrder Tabs={Tabs} />;
