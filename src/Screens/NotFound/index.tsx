/*
 * Shows one of two pages in place of a screen. A signed-in user without a known role is told that
 * the account has no cabinet and is offered the way out. Everybody else gets the 404 page, with
 * links to the home page and to a search for a teacher. The session in the store decides between
 * them, and the media query arranges the blocks.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useGoHome } from '../../app/navigation';
import { useSelector } from '../../app/store';
import { mediaQueries, Palette } from '../../app/theme';
import { UserRole } from '../../enums';
import { Box, type StyleSets, Text, Touchable, useMediaQuery } from '../../ui';
import { SearchNewTeacherButton } from '../../widgets/SearchNewTeacherButton';

type LinkProps = { title: string; onPress: () => void };

/**
 * linkMargins has an entry for desktop alone, so the side margins belong to the wide layout.
 */
const Link = ({ title, onPress }: LinkProps) => {
  const { select } = useMediaQuery(mediaQueries);
  return (
    <Touchable onPress={onPress} style={[styles.link, select(linkMargins)]}>
      <Text color={Palette.Primary()}>{title}</Text>
    </Touchable>
  );
};

/** For addresses that lead nowhere, and for a signed-in user who has no cabinet. */
const NotFound = () => {
  const { select, desktop } = useMediaQuery(mediaQueries);
  const goHome = useGoHome();
  // A token is required, so a guest always gets the 404 page. With a token, one role out of
  // UserRole is enough for a cabinet: roles of [] give true here. Missing userInfo gives true as
  // well, because the optional chain yields undefined for each role.
  const { hasNoCabinet, logout } = useSelector(({ session: { state, controls } }) => ({
    hasNoCabinet: !!state.token && !Object.values(UserRole).some((role) => state.userInfo?.roles.includes(role)),
    logout: controls.logout,
  }));
  const group = select(groups);

  // This return has to stay below the hooks above, since React needs the same hooks in the same
  // order on every render.
  if (hasNoCabinet) {
    return (
      <Box flex={1} alignItems="center" justifyContent="center" padding={25} role="main">
        <Text fontSize={20} role="heading" headingLevel={1} textAlign="center">
          У этой учётной записи нет личного кабинета
        </Text>
        <Text textAlign="center" style={styles.advice}>
          Выйдите и войдите с другим номером телефона или логином
        </Text>
        <View style={styles.links}>
          <Link title="Выход" onPress={logout} />
        </View>
      </Box>
    );
  }
  // The same group style serves the message and the links, so both turn into rows together on
  // desktop, where the code also gets a line on its right.
  return (
    <Box flex={1} alignItems="center" justifyContent="center" padding={25} role="main">
      <View style={group}>
        <View style={[styles.block, desktop && styles.code]}>
          <Text fontSize={40} color={Palette.Primary()}>
            404
          </Text>
        </View>
        <View style={styles.block}>
          <Text fontSize={20} role="heading" headingLevel={1}>
            У нас нет такой страницы
          </Text>
        </View>
      </View>
      <View style={[group, styles.links]}>
        <Link title="На главную" onPress={goHome} />
        <SearchNewTeacherButton appearance="light" text="Найти репетитора" />
      </View>
    </Box>
  );
};

export default NotFound;

/**
 * These styles are declared below the components that read them. That works because they are read
 * on rendering, when the module has already run.
 */
const groups: StyleSets<ViewStyle> = { common: { alignItems: 'center' }, desktop: { flexDirection: 'row' } };
const linkMargins: StyleSets<ViewStyle> = { desktop: { marginHorizontal: 25 } };

const styles = StyleSheet.create({
  block: { height: 50, justifyContent: 'center' },
  code: { borderRightColor: Palette.Gray240(), borderRightWidth: 1, marginRight: 20, paddingRight: 20 },
  links: { marginTop: 25 },
  advice: { marginTop: 10 },
  link: { height: 40, justifyContent: 'center' },
});
