import { mdiAccountSwitchOutline } from '@mdi/js';
import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Screens, useNavigation } from '../../app/navigation';
import { type Slices, useSelector } from '../../app/store';
import { mediaQueries } from '../../app/theme';
import { UserRole } from '../../enums';
import { useMediaQuery } from '../../ui';
import { HeaderButton } from './HeaderButton';
import { SideBarButton } from './SideBarButton';

const selectHasBothRoles = ({ session }: Slices) =>
  [UserRole.TEACHER, UserRole.CLIENT].every((role) => session.state.userInfo?.roles.includes(role));

/** Leads who is both a teacher and a client to his other cabinet. `onPress` runs before. */
export const RoleSwitch = ({ onPress }: { onPress?: () => void }) => {
  const hasBothRoles = useSelector(selectHasBothRoles);
  const { desktop } = useMediaQuery(mediaQueries);
  const { navigate } = useNavigation();
  const isClient = useRoute().name === Screens.Client;
  if (!hasBothRoles) return null;

  const switchRole = () => {
    onPress?.();
    if (isClient) navigate(Screens.Teacher, { screen: Screens.Orders, params: { screen: Screens.NewOrders } });
    else navigate(Screens.Client, { screen: Screens.ClientOrders });
  };
  const button = {
    title: isClient ? 'В кабинет репетитора' : 'В кабинет ученика',
    icon: mdiAccountSwitchOutline,
    onPress: switchRole,
  };
  return desktop ? <HeaderButton {...button} style={styles.inHeader} /> : <SideBarButton {...button} />;
};

const styles = StyleSheet.create({ inHeader: { marginRight: 'auto' } });
