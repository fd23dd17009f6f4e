import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { AppEvents, emit } from '../../../../app/events';
import { useSelector } from '../../../../app/store';
import { Palette } from '../../../../app/theme';
import {
  MAX_PRICE,
  selectHideUnsuitable,
  selectLessonPlace,
  selectLessonPrice,
  selectSubscribeForMatches,
  selectToggleFilter,
} from '../../../../features/teacherOrders/newOrders';
import { Switch, Text } from '../../../../ui';
import { LessonPlaceSelection, Price } from '../../../../widgets';

export const ToggleFilter = () => {
  const { filterEnabled, controls } = useSelector(selectToggleFilter);
  return (
    <Switch
      value={filterEnabled}
      label={filterEnabled ? 'Фильтр включен' : 'Фильтр выключен'}
      onPress={controls.toggleFilter}
    />
  );
};

export const HideUnsuitable = () => {
  const { hideUnsuitable, controls } = useSelector(selectHideUnsuitable);
  return (
    <Switch
      value={hideUnsuitable}
      label="Скрывать заявки, не подходящие по полу, возрасту и статусу"
      onPress={controls.toggleHideUnsuitable}
    />
  );
};

export const SubscribeForMatches = () => {
  const { subscribeForMatches, controls } = useSelector(selectSubscribeForMatches);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // The phone may ask the teacher first, and he may close the filter meanwhile.
  const toggle = () =>
    emit(AppEvents.CHECK_AND_REQUEST_NOTIFICATION_PERMISSION, (isGranted) => {
      if (isGranted && isOpen.current) controls.toggleSubscribeForMatches();
    });
  return (
    <>
      <Switch
        value={subscribeForMatches}
        label="Получать уведомления о заявках, соответствующих фильтру"
        onPress={toggle}
      />
      {Platform.OS === 'web' && (
        <Text fontSize={14} color={Palette.Primary()} style={{ marginLeft: 60, marginTop: -6 }}>
          доступно в мобильном приложении
        </Text>
      )}
    </>
  );
};

export const LessonPrice = () => {
  const { price, controls } = useSelector(selectLessonPrice);
  const { filterEnabled } = useSelector(selectToggleFilter);
  // Switching the filter drops the edits: the range then begins anew.
  return (
    <Price key={String(filterEnabled)} price={price} maxThreshold={MAX_PRICE} onChange={controls.setLessonPrice} />
  );
};

export const LessonPlaceSelect = () => {
  const { lessonPlace, controls } = useSelector(selectLessonPlace);
  return <LessonPlaceSelection lessonPlace={lessonPlace} onSelect={controls.setLessonPlace} />;
};
