import { Screens } from '../../app/navigation';
import { useWizardLoads } from '../../Screens/clientOrders/CreateOrder';
import { OrderNavButton, TeachersNavButton } from '../../Screens/clientOrders/CreateOrder/NavButton';
import Quiz from '../../Screens/clientOrders/CreateOrder/Quiz';
import { sessionScreen } from '../screen';
import { createOrderCreationNavigator } from './createOrderCreationNavigator';

const Wizard = createOrderCreationNavigator();

/** Its script comes while the first question is being answered. */
const Catalog = sessionScreen(() => import('../../Screens/clientOrders/CreateOrder/Catalog'));

/** A search for a tutor: the questions, and the teachers who suit the answers so far. */
const CreateOrder = () => {
  useWizardLoads();
  return (
    <Wizard.Navigator screenOptions={{ title: 'Поиск репетитора' }}>
      <Wizard.Screen name={Screens.CreateOrderQuiz} component={Quiz} options={{ ButtonComponent: OrderNavButton }} />
      <Wizard.Screen
        name={Screens.CreateOrderCatalog}
        component={Catalog}
        options={{ ButtonComponent: TeachersNavButton }}
      />
    </Wizard.Navigator>
  );
};

export default CreateOrder;
