/*
 * Shows the containers that hold and arrange other content.
 */
import { Palette } from '../../src/app/theme';
import { Box, Card, Cell, Gradient, Panel, Row, Text } from '../../src/ui';
import type { States } from '../exhibit';

/**
 * The same text in most of them, so that only the container differs.
 */
const content = <Text>Содержимое</Text>;

/**
 * Panel lies on a gray box to stand out from it, and the gradient takes white text to stay
 * readable.
 */
export const states: States = {
  Panel: (
    <Box backgroundColor={Palette.Gray240()} padding={10}>
      <Panel>{content}</Panel>
    </Box>
  ),
  Card: <Card>{content}</Card>,
  Gradient: (
    <Gradient colors={[Palette.PrimaryDark(), Palette.PrimaryLight()]} style={{ padding: 20 }}>
      <Text color={Palette.White()}>Содержимое</Text>
    </Gradient>
  ),
  'Row of cells': (
    <Box paddingHorizontal={15}>
      <Row>
        <Cell size={50}>{content}</Cell>
        <Cell size={50}>{content}</Cell>
      </Row>
    </Box>
  ),
};
