import { Screens } from '../../app/navigation';
import { useWizardLoads } from '../../Screens/clientOrders/CreateOrder';
import { OrderNavButton } from '../../Screens/clientOrders/CreateOrder/NavButton';
import Quiz from '../../Screens/clientOrders/CreateOrder/Quiz';
import { createOrderCreationNavigator } from './createOrderCreationNavigator';

const Wizard = createOrderCreationNavigator();

/** A search for a tutor: the questions, and the teachers who suit the answers so far. */
const CreateOrder = () => {
  useWizardLoads();
  return (
    <Wizard.Navigator screenOptions={{ title: 'Поиск репетитора' }}>
      <Wizard.Screen name={Screens.CreateOrderQuiz} component={Quiz} options={{ ButtonComponent: OrderNavButton }} />
    </Wizard.Navigator>
  );
};

export default CreateOrder;
