import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SITE_URL } from '../../../app/config';
import { Palette } from '../../../app/theme';
import { deviceStorage } from '../../../platform/storage';
import { showAlert } from '../../../services';
import { Box, Text } from '../../../ui';
import { InAppWebView } from '../../../widgets';

const KEY = 'dovrelaUserAgreement';
/** The alert needs about so long to go. */
const CLOSING_TIME = 200;

/** The alert's padding and button around its content, and a little air around the alert. */
const AROUND_CONTENT = 130;

const Terms = () => {
  const { top, bottom } = useSafeAreaInsets();
  const room = useWindowDimensions().height - top - bottom - AROUND_CONTENT;
  return (
    // Were it higher than the alert, a swipe would scroll the alert instead of the page.
    <Box height={Math.min(500, room)} width="100%">
      <InAppWebView url={`${SITE_URL}/legal.aspx?masterPage=blank`} />
      <Box paddingTop={10} borderTopWidth={1} borderTopColor={Palette.Gray240()}>
        <Text fontSize={14}>
          Необходимо ваше согласие с условиями использования, а также на обработку персональных данных
        </Text>
      </Box>
    </Box>
  );
};

/** Runs the action for a user who has agreed to the terms; asks him once a device. */
export const withAcceptedTerms = async (action: () => void) => {
  const [stored] = await deviceStorage.read([KEY]);
  if (stored?.[1]) {
    action();
    return;
  }
  const accept = () => {
    deviceStorage.write([[KEY, 'true']]).catch((error) => console.error(error));
    setTimeout(action, CLOSING_TIME);
  };
  showAlert?.({ children: <Terms />, actions: [{ title: 'Соглашаюсь', onPress: accept }] });
};
