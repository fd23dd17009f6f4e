/*
 * Offers push notifications as a checkbox whose behaviour is picked once per platform, when the
 * module loads. On the web it switches freely and reminds about the phone's own settings.
 */
import { Platform } from 'react-native';
import { AppEvents, emit } from '../../../../app/events';
import { Checkbox, NoticeInfo } from '../../../../ui';

type PushCheckboxProps = { checked: boolean; onChange: (checked: boolean) => void };

/** A phone must allow its notifications first, and there they can only be switched on. */
export const PushCheckbox = Platform.select({
  web: ({ checked, onChange }: PushCheckboxProps) => (
    <>
      <Checkbox checked={checked} onPress={() => onChange(!checked)}>
        Пуш-уведомления в мобильном приложении
      </Checkbox>
      {checked && (
        <NoticeInfo>Убедитесь, что пуш-уведомления разрешены для нашего приложения в настройках телефона</NoticeInfo>
      )}
    </>
  ),
  default: ({ checked, onChange }: PushCheckboxProps) => {
    const switchOn = () => {
      if (checked) return;
      // The setting changes only in the callback, after the phone has granted the permission. A
      // refusal leaves the box unchecked, and the next press asks again.
      emit(AppEvents.CHECK_AND_REQUEST_NOTIFICATION_PERMISSION, (isGranted) => {
        if (isGranted) onChange(true);
      });
    };
    return (
      <Checkbox checked={checked} onPress={switchOn}>
        Пуш-уведомления
      </Checkbox>
    );
  },
});
