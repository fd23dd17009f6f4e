export { Cell } from './Cell';
export { PageContainer } from './PageContainer';
export { Panel } from './Panel';
export { Row } from './Row';
export { useNearView } from './useNearView';
export { usePressOutside } from './usePressOutside';
export { useScrollToView } from './useScrollToView';
