import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { AppEvents, emit } from './app/events';
import { watchConnection } from './platform/network';

/**
 * Tells the app when it comes to the foreground and when it leaves it. Whoever was offline comes back with the connection:
 * until then the app was covered.
 */
export const useAppState = () => {
  // Once, while the tree is being built.
  useState(() => emit(AppEvents.FOREGROUND_STATE));

  useEffect(() => {
    let previous = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      const wasAway = previous === 'inactive' || previous === 'background';
      previous = state;
      console.log('AppState', state);
      if (wasAway && state === 'active') emit(AppEvents.FOREGROUND_STATE);
      else if (state === 'inactive' || state === 'background') emit(AppEvents.BACKGROUND_STATE);
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    let wasOffline = false;
    return watchConnection((isConnected) => {
      if (wasOffline && isConnected && AppState.currentState === 'active') emit(AppEvents.FOREGROUND_STATE);
      wasOffline = isConnected === false;
    });
  }, []);
};
