import {
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dismissQuestions } from '../../app/notices';
import { ignoreSecondPress } from '../../ui';
import { modalAnimationDuration } from '../../ui/Modal';
import { createNavigator, type NavigatorProps } from '../createNavigator';
import { Card } from './Card';
import { CabinetStackRouter } from './cabinetStackRouter';
import { CARD_DURATION } from './cardMotion';
import { goBackInHistory } from './historyBack';
import type { CabinetStackOptions } from './options';
import { useCards } from './useCards';

const EXIT_DURATION = Math.max(CARD_DURATION, modalAnimationDuration);

/** The one stack of the cabinet: every route stays mounted beneath the ones above it. */
const CabinetStackNavigator = (props: NavigatorProps<CabinetStackOptions>) => {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    CabinetStackOptions,
    Record<never, never>
  >(CabinetStackRouter, props);
  const cards = useCards(state.routes, descriptors, EXIT_DURATION);
  const [firstKeys] = useState(() => state.routes.map(({ key }) => key));

  const topKey = state.routes.at(-1)?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each page
  useLayoutEffect(() => {
    // Before the new page asks anything.
    dismissQuestions();
    // The second press on a row would change something on its page, and that on "Сохранить" open what lay beneath.
    ignoreSecondPress();
  }, [topKey]);

  return render(
    <View style={styles.stack}>
      {cards.map(({ key, description, ...card }, index) => (
        <Card
          key={key}
          options={description.options}
          isFirst={firstKeys.includes(key)}
          isAboveDialog={cards.slice(0, index).some((lower) => !!lower.description.options.asModalOnDesktop)}
          goBack={() => goBackInHistory(state, description.navigation.goBack)}
          {...card}
        >
          {description.render()}
        </Card>
      ))}
    </View>,
  );
};

export const createCabinetStackNavigator = () => createNavigator(CabinetStackNavigator);

const styles = StyleSheet.create({ stack: { flex: 1, overflow: 'hidden' } });
