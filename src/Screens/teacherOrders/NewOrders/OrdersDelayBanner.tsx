import { StyleSheet } from 'react-native';
import { PAYMENT_SCHEME_URL, SITE_URL } from '../../../app/config';
import { useSelector } from '../../../app/store';
import { Animations } from '../../../app/theme';
import { getNumEnding } from '../../../orderParams';
import { linkTo } from '../../../platform/openUrl';
import { AnimatedView, NoticeWarning, Text } from '../../../ui';

const Link = ({ url, children }: { url: string; children: string }) => (
  <Text {...linkTo(url)} fontStyle="medium" fontSize={15} style={styles.link}>
    {children}
  </Text>
);

/** For teachers who pay by the old scheme: they see new orders hours later. */
export const OrdersDelayBanner = () => {
  const hours = useSelector(({ session }) => session.state.userInfo?.properties.ordersDelay);
  if (!hours) return null;
  return (
    <AnimatedView style={[styles.banner, { animationName: Animations.fadeIn, animationDuration: 300 }]}>
      <NoticeWarning>
        {`Вы находитесь на старой схеме сотрудничества и видите новые заявки с задержкой в ${hours} `}
        {`${getNumEnding(hours, ['час', 'часа', 'часов'])}.\n\n`}
        {'Подробно о новой схеме на '}
        <Link url={PAYMENT_SCHEME_URL}>{PAYMENT_SCHEME_URL.replace(/^https?:\/\//, '')}</Link>
        {'\n\nПерейти на новую схему можно в нашем '}
        <Link url={`${SITE_URL}/invite/appInvite.aspx`}>мобильном приложении</Link>
      </NoticeWarning>
    </AnimatedView>
  );
};

const styles = StyleSheet.create({
  banner: { marginBottom: 15 },
  link: { textDecorationLine: 'underline' },
});
