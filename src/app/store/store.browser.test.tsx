import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { AppStore, type Slices, type SliceTable, type UseStore, useControls, useLocalStore, useSelector } from '.';

type Counter = { count: number; tags: string[]; ready: boolean };

const useCounter = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore<Counter>({ count: 0, tags: ['kept'], ready: false });
  const controls = useControls(() => ({ setState }));
  return { state: getState(), controls, isEven: getState().count % 2 === 0 };
};

// The store's table is that of the app; here it holds one slice of ours.
const table = { counter: useCounter } as unknown as SliceTable;
const counterIn = (slices: Slices) => (slices as unknown as { counter: ReturnType<typeof useCounter> }).counter;

let controls: ReturnType<typeof useCounter>['controls'];
const drawn = vi.fn();

const Tags = () => {
  const tags = useSelector((slices) => [...counterIn(slices).state.tags]);
  drawn(tags);
  return <Text>{tags.join()}</Text>;
};

const Count = () => {
  const { count, isEven } = useSelector((slices) => {
    const { state, isEven } = counterIn(slices);
    return { count: state.count, isEven };
  });
  return <Text>{`${count} ${isEven ? 'чётное' : 'нечётное'}`}</Text>;
};

it('draws its children while the session is ready, and each only when what it reads has changed', async () => {
  const isReady = (slices: Slices) => {
    controls = counterIn(slices).controls;
    return counterIn(slices).state.ready;
  };
  const screen = await render(
    <AppStore slices={table} isReady={isReady}>
      <Tags />
      <Count />
    </AppStore>,
  );
  expect(drawn).not.toHaveBeenCalled();

  controls.setState({ ready: true });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
  controls.setState({ count: 1 });
  // What a slice derives from its state reaches the readers too.
  await expect.element(screen.getByText('1 нечётное')).toBeVisible();
  expect(drawn).toHaveBeenCalledOnce();

  controls.setState({ tags: ['new'] });
  await expect.element(screen.getByText('new')).toBeVisible();
  expect(drawn).toHaveBeenCalledTimes(2);

  controls.setState({ ready: false });
  await expect.element(screen.getByText('new')).not.toBeInTheDocument();
});
