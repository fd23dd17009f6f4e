import { mdiChevronDown, mdiChevronUp, mdiLightbulbOnOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../../../app/theme';
import { Collapsible, Icon, Text, useMediaQuery } from '../../../../ui';

const Header = ({ open }: { open?: boolean }) => (
  <View style={styles.header}>
    <Icon path={mdiLightbulbOnOutline} color={Palette.Primary()} />
    <Text fontStyle="medium" fontSize={19} style={styles.title}>
      Как кадрировать фото?
    </Text>
    {open !== undefined && <Icon path={open ? mdiChevronUp : mdiChevronDown} color={Palette.Primary()} />}
  </View>
);

const Body = () => (
  <View style={styles.body}>
    <Text appearance="secondary" lineHeight={23}>
      Вы можете изменять масштаб, поворачивать изображение и двигать фото в рамке кадрирования.
    </Text>
    <Text appearance="secondary" lineHeight={23}>
      Кадрируйте фото так, чтобы лицо занимало центральное место и было достаточно крупным, но не настолько, чтобы края
      лица выходили за пределы кадра. Оставьте пространство вокруг головы, чтобы создать сбалансированный и приятный для
      восприятия вид.
    </Text>
  </View>
);

/** Takes little room on phones until it is opened. */
export const CropTip = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  if (!desktop) return <Collapsible renderHeader={(open) => <Header open={open} />} renderBody={() => <Body />} />;
  return (
    <View style={styles.open}>
      <Header />
      <Body />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  body: { gap: 10 },
  open: { gap: 10 },
});
