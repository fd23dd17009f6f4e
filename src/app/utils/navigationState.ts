import { tabStorage } from '../../platform/tabStorage';

export const getNavigationStateFromWebSessionStorage = ({ key }: { key: string }): unknown => {
  try {
    const text = tabStorage.read(key);
    return text ? JSON.parse(text) : undefined;
  } catch (error) {
    console.error(error);
    return undefined;
  }
};

type StoredState = { key: string; navigationState?: unknown };

export const setNavigationStateToWebSessionStorage = ({ key, navigationState }: StoredState) => {
  if (!navigationState) return;
  try {
    tabStorage.write(key, JSON.stringify(navigationState));
  } catch (error) {
    console.error(error);
  }
};
