import { mdiCheckDecagram, mdiClock, mdiFilePlus } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { DocumentVerificationStatus } from '../../../enums';
import { selectVerification } from '../../../features/teacherProfile/verification';
import type { VerificationData } from '../../../features/teacherProfile/verification/state';
import { Button, Icon, Text, useMediaQuery } from '../../../ui';

const settled: { [status in DocumentVerificationStatus]?: { icon: string; text: string } } = {
  [DocumentVerificationStatus.InProcess]: { icon: mdiClock, text: 'Запрос обрабатывается' },
  [DocumentVerificationStatus.Approved]: { icon: mdiCheckDecagram, text: 'Верифицировано' },
};

type DocumentButtonProps = {
  status: DocumentVerificationStatus;
  /** What the photo is to prove. */
  verifies: VerificationData;
  /** Names the document where a page has several. */
  'aria-label'?: string;
};

/** Takes a photo of a document, unless the service has an answer already or is at work on it. */
export const DocumentButton = ({ status, verifies, 'aria-label': label }: DocumentButtonProps) => {
  const { controls } = useSelector(selectVerification);
  const { desktop } = useMediaQuery(mediaQueries);
  const { icon, text } = settled[status] ?? { icon: mdiFilePlus, text: 'Загрузить документ' };
  return (
    <Button
      aria-label={label && `${text}: ${label}`}
      disabled={status in settled}
      onPress={() => controls.attachDocument(verifies)}
      style={{ width: desktop ? '40%' : '100%' }}
    >
      <View style={styles.content}>
        <Icon path={icon} color={Palette.White()} />
        <Text color={Palette.White()} numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </View>
    </Button>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', flexDirection: 'row', gap: 10, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
