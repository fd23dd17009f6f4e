import { Screens, type useNavigation, type useParams } from '.';

/* Never run: `npm run check` finds whether wrong parameters are refused, and right ones taken. */

declare const navigate: ReturnType<typeof useNavigation>['navigate'];
declare const received: ReturnType<typeof useParams<Screens.MyOrder>>;

navigate(Screens.MyOrder, { id: 5 });
// @ts-expect-error: no such parameter
navigate(Screens.MyOrder, { orderNumber: 5 });
// @ts-expect-error: it cannot do without
navigate(Screens.MyOrder);

navigate(Screens.Teacher);
navigate(Screens.Teacher, { screen: Screens.Funds, params: { screen: Screens.Balance } });
// @ts-expect-error: a tab of the other cabinet
navigate(Screens.Teacher, { screen: Screens.ClientOrders });

Number(received.id);
// @ts-expect-error: from an address it comes as text
received.id.toFixed();
