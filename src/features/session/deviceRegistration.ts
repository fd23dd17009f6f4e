import { regDeviceMW, setFcmToken, updateDevice } from '../../api';
import { AppEvents, emit } from '../../app/events';
import { watchSession } from '../../app/latest';
import { createAppInstanceId, getDeviceInfo } from './device';
import type { SessionSteps } from './steps';

/** How the server comes to know this installation and its push token. */
export const createDeviceRegistration = ({
  getState,
  setAppInstanceId,
  setAppVersion,
  setDeviceId,
  setDeviceToken,
}: SessionSteps) => {
  const register = async () => {
    const device = getDeviceInfo(getState());
    try {
      const deviceId = await regDeviceMW(device);
      setAppVersion(device.appVersion);
      console.log('%c Регистрация устройства прошла успешно. deviceId: ', 'color: yellow', deviceId);
      setDeviceId(deviceId);
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const reportNewVersion = async () => {
    const device = getDeviceInfo(getState());
    const reply = await updateDevice(device);
    if (reply.ok && reply.json().success) setAppVersion(device.appVersion);
  };

  return {
    register,

    /** At start: a new installation registers, an updated one reports its version. */
    introduceDevice: async () => {
      if (!getState().appInstanceId) setAppInstanceId(createAppInstanceId());
      const device = getDeviceInfo(getState());
      if (!device.id) await register();
      else if (getState().appVersion !== device.appVersion) {
        reportNewVersion().catch((error) => emit(AppEvents.LOG_ERROR, error));
      }
    },

    /** The push service has given the installation a token. */
    setDeviceTokenFCM: async (newToken: string) => {
      const { token, deviceToken, deviceId, appInstanceId } = getState();
      if (!token || newToken === deviceToken) return;
      const oldToken = deviceToken || appInstanceId;
      if (!deviceId || !oldToken) {
        console.error('Новый push-токен не отправлен: устройство не зарегистрировано');
        return;
      }
      const isSameSession = watchSession();
      try {
        const reply = await setFcmToken({ deviceId, newToken, oldToken });
        if (!reply.ok) console.error('Push-токен не принят сервером', reply.status);
        else if (isSameSession()) setDeviceToken(newToken);
      } catch {
        console.error('Push-токен не отправлен');
      }
    },
  };
};
