import type { TextStyle } from 'react-native';
import { SITE_URL } from '../../../../app/config';
import { AppEvents, emit } from '../../../../app/events';
import { Palette } from '../../../../app/theme';
import { RichText } from '../../../../ui';

const siteName = SITE_URL.replace(/^https?:\/\//, '').toLowerCase();

const open = (address: string) => {
  const isFull = address.toLowerCase().includes(siteName);
  emit(AppEvents.EXTERNAL_ACTION_WITH_URL, isFull ? address : `${SITE_URL}${address}`);
};

/** What a number of the rating depends on. Its links lead to pages of the site. */
export const Description = ({ html }: { html: string }) => <RichText html={html} style={look} onPressLink={open} />;

const look: TextStyle = { fontSize: 14, lineHeight: 20, color: Palette.SecondaryTextColor() };
