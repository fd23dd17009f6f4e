/*
 * Shows the stored messages as a list that loads further pages and offers a retry after a failure.
 * The bellMessages slice holds the messages, the flags for loading, emptiness and failure, and the
 * controls; the component reads them and calls the controls. Mounting it initializes the slice. A
 * press first tells the owner and then emits the message as an external action.
 */
import { useEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { BellMessage } from '../../api';
import { AppEvents, emit } from '../../app/events';
import { type Slices, useSelector } from '../../app/store';
import { mediaQueries, Palette } from '../../app/theme';
import { AnimatedView, Gradient, Text, useMediaQuery } from '../../ui';
import type { AnimatedStyle } from '../../ui/motion';
import type { StyleSets } from '../../ui/responsive';
import { PagedList } from '../PagedList';
import { BellMessageListItem } from './BellMessageListItem';

/**
 * Both ends name the same transforms in the same order, so each is interpolated by itself; keep
 * them alike when you change one.
 */
const enter = {
  from: { opacity: 0, transform: [{ translateX: 100 }, { translateY: 10 }, { scale: 0.9 }] },
  to: { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }, { scale: 1 }] },
};

const selectList = ({ bellMessages: { state, controls } }: Slices) => ({
  messages: state.messages,
  request: state.request,
  empty: state.empty,
  error: state.error,
  controls,
});

/** Some messages have no id of their own, and each is read by the time it comes again. */
const byContent = ({ isRead, ...message }: BellMessage) => JSON.stringify(message);

const onWhite = { spinner: Palette.PrimaryLight() };
/**
 * On green the texts need light colours. On white only the spinner's colour is given and the rest
 * is left to PagedList.
 */
const onGreen = { ...onWhite, empty: Palette.White(0.4), message: Palette.White() };

const Gap = () => <View style={styles.gap} />;

/** The messages behind the bell: on the drawer's green on narrow windows, on a white panel on wide ones. */
export const BellMessages = ({ onPressNotification }: { onPressNotification: () => void }) => {
  const { messages, request, error, empty, controls } = useSelector(selectList);
  const { mobile, select } = useMediaQuery(mediaQueries);

  // Whatever initialize returns becomes the effect's cleanup, so it has to be a function or
  // nothing.
  useEffect(() => controls.initialize(), [controls]);

  const open = (message: BellMessage) => {
    // The owner closes its panel before the action is emitted; the other way round, the target
    // would open while the panel is still there.
    onPressNotification();
    emit(AppEvents.EXTERNAL_ACTION, message);
  };

  // The function is picked and not a colour, since each fading edge needs it twice: opaque, and
  // with an alpha of 0.
  const background = mobile ? Palette.Primary : Palette.White;
  return (
    <View style={styles.screen}>
      {!mobile && (
        <Text role="heading" fontSize={20} fontStyle="medium" color={Palette.Primary()} style={styles.heading}>
          Уведомления
        </Text>
      )}
      <View style={styles.screen}>
        <PagedList
          items={messages}
          keyExtractor={byContent}
          renderItem={(message) => (
            <AnimatedView style={rowStyle}>
              <BellMessageListItem {...message} onPress={() => open(message)} />
            </AnimatedView>
          )}
          ItemSeparatorComponent={Gap}
          contentContainerStyle={select(contentStyles)}
          loading={request}
          error={error}
          errorMessage="Ошибка при загрузке уведомлений"
          empty={empty}
          emptyText="Нет уведомлений"
          onLoadNext={controls.getBellMessages}
          onRetry={controls.retry}
          colors={mobile ? onGreen : onWhite}
        />
        <Gradient colors={[background(), background(0)]} pointerEvents="none" style={styles.topEdge} />
        {mobile && <Gradient colors={[background(0), background()]} pointerEvents="none" style={styles.bottomEdge} />}
      </View>
    </View>
  );
};

/**
 * The paddings match the fading edges, 25 above and, on narrow windows, 100 below, so the first
 * and last cards can be scrolled clear of them.
 */
const contentStyles: StyleSets<ViewStyle> = {
  mobile: { padding: 15, paddingTop: 25, paddingBottom: 100 },
  desktop: { padding: 25 },
};

/**
 * Plays when a row mounts. A row whose key changed would mount again and replay it, which is why
 * the key leaves out isRead.
 */
const rowStyle: AnimatedStyle = {
  animationName: enter,
  animationDuration: 400,
  animationTimingFunction: 'ease-out',
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  heading: { paddingTop: 25, paddingHorizontal: 25 },
  gap: { height: 10 },
  topEdge: { position: 'absolute', top: 0, left: 0, right: 0, height: 25 },
  bottomEdge: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 100 },
});
