import { LOGO_DOMAIN } from '../../app/config';
import { Palette } from '../../app/theme';
import { Box, Text } from '../../ui';

/** The site's name: the product and its domain. */
export const Logo = ({ fontSize = 25 }: { fontSize?: number }) => (
  <Box flexDirection="row">
    <Text fontSize={fontSize} fontStyle="bold">
      dovrela
    </Text>
    <Text fontSize={fontSize} fontStyle="bold" color={Palette.Primary()}>
      {LOGO_DOMAIN}
    </Text>
  </Box>
);
