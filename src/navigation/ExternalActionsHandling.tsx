import { Screens, useNavigation } from '../app/navigation';
import { useExternalActions } from '../services';

/** Opens the screen that a pressed push, bell message or profile hint leads to. What has no screen opens nothing. */
export const ExternalActionsHandling = () => {
  const { navigate } = useNavigation();
  const openTab = (screen: Screens, params?: object) => () => navigate(Screens.Teacher, { screen, params });
  const openOrder = (screen: Screens) => (params?: { orderId?: number }) => {
    if (params?.orderId) navigate(screen, { id: params.orderId });
  };
  const openNothing = () => {};

  useExternalActions({
    showBalance: openTab(Screens.Funds, { screen: Screens.Balance }),
    showNewOrder: openOrder(Screens.NewOrder),
    showMyOrder: openOrder(Screens.MyOrder),
    showReport: openOrder(Screens.Report),
    showIncomingPayments: openTab(Screens.Funds),
    showTeacherInfo: openTab(Screens.MyInfo),
    showVerification: openTab(Screens.Verification),
    showProfileSettings: openTab(Screens.SettingsForTeacher),
    showNewChatMessage: openNothing,
    showNewOrdersList: openNothing,
    showTeacherEditQuiz: openNothing,
    showKnowledgeBase: openNothing,
    showSupportChat: openNothing,
    handleUrl: () => false,
  });
  return null;
};
