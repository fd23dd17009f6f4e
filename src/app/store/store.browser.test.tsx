import { lazy, StrictMode, Suspense } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import {
  AppStore,
  addSlices,
  type Slices,
  type SliceTable,
  type UseStore,
  useControls,
  useLocalStore,
  useSelector,
} from '.';

type Counter = { count: number; tags: string[] };

const useCounter = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore<Counter>({ count: 0, tags: ['kept'] });
  const controls = useControls(() => ({ setState }));
  return { state: getState(), controls, isEven: getState().count % 2 === 0 };
};

const built = vi.fn();

const useClock = (useStore: UseStore = useLocalStore) => {
  built();
  return { state: useStore({ ready: true })[0](), now: performance.now() };
};

const useForgetful = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore({ ready: false });
  return { state: getState(), controls: { setState, start: () => setState({ ready: true }) } };
};

const useReadiness = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore({ ready: false });
  return { state: getState(), controls: useControls(() => ({ setState })) };
};

// The store's table is that of the app; here it holds slices of ours.
type OwnSlices = { session: ReturnType<typeof useReadiness>; counter: ReturnType<typeof useCounter> };
const own = (slices: Slices) => slices as unknown as OwnSlices;
const tableOf = (slices: object) => slices as SliceTable;

const table = { session: useReadiness, counter: useCounter };

let session: OwnSlices['session']['controls'];
let counter: OwnSlices['counter']['controls'];

const isReady = (slices: Slices) => {
  session = own(slices).session.controls;
  return own(slices).session.state.ready;
};

const drawn = vi.fn();

const Tags = () => {
  const tags = useSelector((slices) => [...own(slices).counter.state.tags]);
  drawn(tags);
  return <Text>{tags.join()}</Text>;
};

const Count = () => {
  const { count, isEven, controls } = useSelector((slices) => {
    const { state, isEven, controls } = own(slices).counter;
    return { count: state.count, isEven, controls };
  });
  counter = controls;
  return <Text>{`${count} ${isEven ? 'чётное' : 'нечётное'}`}</Text>;
};

beforeEach(() => {
  session?.setState({ ready: false });
  drawn.mockClear();
});

it('draws its children while the session is ready, and each only when what it reads has changed', async () => {
  const screen = await render(
    <AppStore slices={tableOf(table)} isReady={isReady}>
      <Tags />
      <Count />
    </AppStore>,
  );
  expect(drawn).not.toHaveBeenCalled();

  session.setState({ ready: true });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
  counter.setState({ count: 1 });
  // What a slice derives from its state reaches the readers too.
  await expect.element(screen.getByText('1 нечётное')).toBeVisible();
  expect(drawn).toHaveBeenCalledOnce();

  counter.setState({ tags: ['new'] });
  await expect.element(screen.getByText('new')).toBeVisible();
  expect(drawn).toHaveBeenCalledTimes(2);
});

it('forgets all slices but the session when that ends, whatever is still written to them', async () => {
  const screen = await render(
    <AppStore slices={tableOf(table)} isReady={isReady}>
      <Count />
    </AppStore>,
  );
  session.setState({ ready: true });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
  const { setState } = counter;
  setState({ count: 3 });
  await expect.element(screen.getByText('3 нечётное')).toBeVisible();

  session.setState({ ready: false });
  await expect.element(screen.getByText('3 нечётное')).not.toBeInTheDocument();
  setState({ count: 5 });
  session.setState({ ready: true });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
  setState({ count: 7 });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
});

it('builds slices that come later before anything that is drawn with them', async () => {
  const Later = lazy(async () => {
    addSlices(tableOf(table));
    return { default: Count };
  });
  const screen = await render(
    <AppStore slices={tableOf({ session: useReadiness })} isReady={isReady}>
      <Suspense>
        <Later />
      </Suspense>
    </AppStore>,
  );
  session.setState({ ready: true });
  await expect.element(screen.getByText('0 чётное')).toBeVisible();
});

it('comes to rest though a slice tells something else at each render', async () => {
  const screen = await render(
    <AppStore slices={tableOf({ session: useClock })} isReady={() => true}>
      <Text>Часы</Text>
    </AppStore>,
  );
  await expect.element(screen.getByText('Часы')).toBeVisible();
  expect(built.mock.calls.length).toBeLessThan(5);
});

/** What components throw from here on. */
const catchFailures = () => {
  const failures: unknown[] = [];
  const catchFailure = (event: ErrorEvent) => {
    event.preventDefault();
    failures.push(event.error);
  };
  window.addEventListener('error', catchFailure);
  onTestFinished(() => window.removeEventListener('error', catchFailure));
  return failures;
};

it('says which slice makes its operations anew at each render', async () => {
  const failures = catchFailures();
  await render(
    <AppStore
      slices={tableOf({ session: useForgetful })}
      isReady={(slices) => {
        session = own(slices).session.controls;
        return false;
      }}
    >
      {null}
    </AppStore>,
  );
  session.setState({ ready: true });
  await vi.waitFor(() =>
    expect(failures).toContainEqual(
      new Error('The slice "session" makes controls.start anew at each render: keep it with useControls'),
    ),
  );
});

type Select = (input: string) => () => unknown;

const Reader = ({ input, select }: { input: string; select: Select }) => (
  <Text>{`${input} ${useSelector(select(input))}`}</Text>
);

/** Changes between two renders, as the state may. */
let count = 0;

it.each<[what: string, complaints: number, select: Select]>([
  ['chooses by an input', 1, (input) => () => input],
  ['makes a new equal value', 0, () => () => [count]],
  ['makes functions', 0, (input) => () => ({ count, tell: () => input })],
])('a selector that %s leads to %i complaints', async (_what, complaints, select) => {
  const failures = catchFailures();
  const draw = (input: string) => (
    <StrictMode>
      <Reader input={input} select={select} />
    </StrictMode>
  );
  const screen = await render(draw('before'));
  count += 1;
  await screen.rerender(draw('after')).catch((error) => failures.push(error));
  expect(failures).toHaveLength(complaints);
});
