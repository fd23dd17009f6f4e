import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

type CatalogVideoState = {
  mute: boolean;
  /** 1, 1.5 or 2 times the usual one. */
  videoSpeed: number;
};

export const initialState: CatalogVideoState = { mute: true, videoSpeed: 1 };

const FASTEST = 2;

export const createCatalogVideoControls = (
  getState: () => CatalogVideoState,
  setState: SetState<CatalogVideoState>,
) => ({
  toggleSound: () => setState({ mute: !getState().mute }),
  changeSpeed: () => {
    const { videoSpeed } = getState();
    setState({ videoSpeed: videoSpeed < FASTEST ? videoSpeed + 0.5 : 1 });
  },
});

/** Sound and speed of the teachers' presentation videos: what is chosen on one holds for all. */
export const useCatalogVideo = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createCatalogVideoControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    catalogVideo: ReturnType<typeof useCatalogVideo>;
  }
}
