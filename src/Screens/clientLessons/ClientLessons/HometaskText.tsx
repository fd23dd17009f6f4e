import { Palette } from '../../../app/theme';
import { linkTo } from '../../../platform/openUrl';
import { Text } from '../../../ui';

/** The addresses of pages in a text, without the full stop or the bracket that ends the sentence. */
const ADDRESS = /(https?:\/\/(?:[\p{L}\d-]+\.)+\p{L}{2,}(?:[/?#](?:\S*[^\s.,;:!?)»"'])?)?)/iu;

/** What the teacher has written, with links that can be pressed. */
export const HometaskText = ({ children }: { children: string }) => (
  <Text selectable appearance="secondary" lineHeight={24}>
    {children.split(ADDRESS).map((part, position) =>
      position % 2 ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
        <Text key={position} {...linkTo(part)} color={Palette.Primary()} style={{ textDecorationLine: 'underline' }}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);
