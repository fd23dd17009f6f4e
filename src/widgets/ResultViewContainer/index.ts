export { ResultViewContainer } from './ResultViewContainer';
