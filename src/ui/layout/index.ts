export { Cell } from './Cell';
export { Inert } from './Inert';
export { PageContainer } from './PageContainer';
export { Panel } from './Panel';
export { Row } from './Row';
export { useNearView } from './useNearView';
export { usePressOutside } from './usePressOutside';
export { useScrollToView } from './useScrollToView';
