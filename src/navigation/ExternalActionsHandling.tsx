import { type RouteParams, Screens, useNavigation } from '../app/navigation';
import { dismissQuestions } from '../app/notices';
import { useExternalActions } from '../services';

/** Opens the screen that a pressed push, bell message or profile hint leads to. What has no screen opens nothing. */
export const ExternalActionsHandling = () => {
  const { navigate } = useNavigation();
  // A new record for each press: tabs ignore one that they have already followed.
  const openTab = (getTab: () => RouteParams['Teacher']) => () => {
    // Another tab of the same page may have asked them.
    dismissQuestions();
    navigate(Screens.Teacher, getTab());
  };
  const openOrder =
    (screen: Screens.NewOrder | Screens.MyOrder | Screens.Report) => (params?: { orderId?: number }) => {
      if (params?.orderId) navigate(screen, { id: params.orderId });
    };
  const openNothing = () => {};

  useExternalActions({
    showBalance: openTab(() => ({ screen: Screens.Funds, params: { screen: Screens.Balance } })),
    showNewOrder: openOrder(Screens.NewOrder),
    showMyOrder: openOrder(Screens.MyOrder),
    showReport: openOrder(Screens.Report),
    showIncomingPayments: openTab(() => ({ screen: Screens.Funds })),
    showTeacherInfo: openTab(() => ({ screen: Screens.MyInfo })),
    showVerification: openTab(() => ({ screen: Screens.Verification })),
    showProfileSettings: openTab(() => ({ screen: Screens.SettingsForTeacher })),
    showNewChatMessage: openNothing,
    showNewOrdersList: openNothing,
    showTeacherEditQuiz: openNothing,
    showKnowledgeBase: openNothing,
    showSupportChat: openNothing,
    handleUrl: () => false,
  });
  return null;
};
