import { Image, StyleSheet, View } from 'react-native';
import { type Slices, useSelector } from '../../app/store';
import { mediaQueries, Palette } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { ProfileStatusIndicatorNEW } from './ProfileStatusIndicatorNEW';

const selectPerson = ({ session }: Slices) => ({
  name: session.state.userInfo?.firstName ?? '',
  photo: session.state.userInfo?.photoPathSquare ?? '',
});

/** Whose cabinet it is. The initial stands for the photo until that has come, or for good. */
export const AvatarAndName = () => {
  const { name, photo } = useSelector(selectPerson);
  const { mobile } = useMediaQuery(mediaQueries);
  const hasPhoto = photo !== '' && !photo.includes('no_photo');
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <View aria-hidden style={[styles.avatar, mobile && styles.onGreen]}>
          <Text fontStyle="medium" color={Palette.Primary()}>
            {name.charAt(0).toUpperCase()}
          </Text>
          {hasPhoto && <Image source={{ uri: photo }} style={StyleSheet.absoluteFill} />}
        </View>
        <View style={styles.status}>
          <ProfileStatusIndicatorNEW />
        </View>
        <Text fontStyle="medium" numberOfLines={1} color={mobile ? Palette.White() : undefined} style={styles.name}>
          {name}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  person: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, height: 50 },
  avatar: {
    alignItems: 'center',
    backgroundColor: Palette.Gray240(),
    borderRadius: 20,
    height: 40,
    justifyContent: 'center',
    marginRight: 10,
    overflow: 'hidden',
    width: 40,
  },
  onGreen: { backgroundColor: Palette.White() },
  status: { bottom: -3, left: 25, position: 'absolute' },
  name: { flexShrink: 1 },
});
