import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { AppEvents, emit } from './app/events';

/** Tells the app when it comes to the foreground and when it leaves it. */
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
};
