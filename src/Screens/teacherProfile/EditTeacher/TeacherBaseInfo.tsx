import { mdiAccountBoxEditOutline } from '@mdi/js';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectBaseInfo, selectTeacherAvatar } from '../../../features/teacherProfile/teacherEdit';
import { LightButtonWithIcon, Text, useMediaQuery } from '../../../ui';
import { EditAvatarModal } from './EditAvatar';
import { InvalidMessage } from './InvalidMessage';

const Photo = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { photoPathSquareLarge: photo, valid, messages, avatarEditControls } = useSelector(selectTeacherAvatar);
  const side = desktop ? 200 : 170;
  return (
    <View style={styles.photo}>
      <View style={[styles.circle, { width: side, height: side }]}>
        {!!photo && <Image source={{ uri: photo }} style={StyleSheet.absoluteFill} />}
      </View>
      <LightButtonWithIcon
        icon={mdiAccountBoxEditOutline}
        text="Изменить фото"
        onPress={avatarEditControls.openAvatarEditor}
      />
      {!valid && <InvalidMessage>{messages.join('\n')}</InvalidMessage>}
    </View>
  );
};

type FactProps = { label: string; value: string; textAlign: 'left' | 'center' };

const Fact = ({ label, value, textAlign }: FactProps) => (
  <View style={styles.fact}>
    <Text appearance="secondary" textAlign={textAlign}>
      {label}
    </Text>
    <Text fontStyle="medium" textAlign={textAlign}>
      {value}
    </Text>
  </View>
);

/** What only the service can change, and the photo. */
export const TeacherBaseInfo = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { teacherName, dateOfBirth, experience } = useSelector(selectBaseInfo);
  const textAlign = desktop ? 'left' : 'center';
  return (
    <View style={desktop ? styles.row : styles.column}>
      <Photo />
      <View style={[styles.facts, desktop && styles.besidePhoto]}>
        <Text fontStyle="medium" fontSize={desktop ? 25 : 23} textAlign={textAlign}>
          {teacherName}
        </Text>
        <Fact label="Дата рождения" value={dateOfBirth} textAlign={textAlign} />
        <Fact label="Стаж преподавания" value={experience} textAlign={textAlign} />
      </View>
      <EditAvatarModal />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 20 },
  row: { flexDirection: 'row', gap: 40 },
  photo: { alignItems: 'center', gap: 5 },
  circle: { borderRadius: 100, overflow: 'hidden', backgroundColor: Palette.Gray240() },
  facts: { gap: 15 },
  besidePhoto: { flex: 1, minHeight: 200, justifyContent: 'center' },
  fact: { gap: 4 },
});
