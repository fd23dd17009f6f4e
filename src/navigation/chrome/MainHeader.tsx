import { mdiBellOutline, mdiForumOutline, mdiLogin, mdiLogout } from '@mdi/js';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SUPPORT_CHAT_URL } from '../../app/config';
import { Screens, useNavigation } from '../../app/navigation';
import { headerHeight } from '../../app/navigation/sizes';
import { type Slices, useSelector } from '../../app/store';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { getNumEnding } from '../../orderParams';
import { openUrl } from '../../platform/openUrl';
import { type StyleSets, useMediaQuery } from '../../ui';
import { Logo } from '../../widgets/Logo';
import { HeaderButton } from './HeaderButton';
import { RoleSwitch } from './RoleSwitch';
import { useSignOut } from './useSignOut';

const selectHeader = ({ session, bellMessages }: Slices) => ({
  isSignedIn: Boolean(session.state.token),
  unreadCount: bellMessages.state.unreadCount,
});

/** Of the bell alone. With its title it is named by what is seen. */
const nameBell = (unreadCount: number) => {
  if (!unreadCount) return 'Уведомления';
  const count = unreadCount > 99 ? '99+' : unreadCount;
  return `Уведомления, ${count} ${getNumEnding(unreadCount, ['непрочитанное', 'непрочитанных', 'непрочитанных'])}`;
};

/** The bar across the top of the cabinet. On narrow windows the role switch and the way out stand in the drawer. */
export const MainHeader = ({ onBellMessagesPress }: { onBellMessagesPress: () => void }) => {
  const { isSignedIn, unreadCount } = useSelector(selectHeader);
  const signOut = useSignOut();
  const { select, desktop } = useMediaQuery(mediaQueries);
  const { navigate } = useNavigation();
  const named = (title: string) => (desktop ? { title } : { 'aria-label': title });

  return (
    <View role="banner" style={select(barSizes)}>
      <View style={select(logoSizes)}>
        <Logo fontSize={desktop ? 25 : 21} />
      </View>
      <View style={styles.buttons}>
        {desktop && <RoleSwitch />}
        {isSignedIn && SUPPORT_CHAT_URL !== '' && (
          <HeaderButton
            {...named('Чат поддержки')}
            icon={mdiForumOutline}
            onPress={() => openUrl(SUPPORT_CHAT_URL)}
            style={{ marginRight: desktop ? 25 : 15 }}
          />
        )}
        {isSignedIn && (
          <HeaderButton
            {...(desktop ? { title: 'Уведомления' } : { 'aria-label': nameBell(unreadCount) })}
            icon={mdiBellOutline}
            badgeText={unreadCount}
            onPress={onBellMessagesPress}
            style={{ marginRight: desktop ? 25 : 0 }}
          />
        )}
        {!isSignedIn && (
          <HeaderButton {...named('Войти')} icon={mdiLogin} onPress={() => navigate(Screens.LoginWithShortCode)} />
        )}
        {isSignedIn && desktop && <HeaderButton title="Выход" icon={mdiLogout} onPress={signOut} />}
      </View>
    </View>
  );
};

const barSizes: StyleSets<ViewStyle> = {
  common: {
    alignItems: 'center',
    borderBottomColor: Palette.Gray240(),
    borderBottomWidth: 1,
    flexDirection: 'row',
    height: headerHeight.default,
    zIndex: uiProperties.zIndexes.cabinetHeader,
  },
  sm: { height: headerHeight.sm },
};

const logoSizes: StyleSets<ViewStyle> = {
  common: { paddingLeft: 10, paddingRight: 15, width: 250 },
  sm: { paddingRight: 0, width: 'auto' },
};

const styles = StyleSheet.create({
  buttons: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingLeft: 15,
    paddingRight: 10,
  },
});
