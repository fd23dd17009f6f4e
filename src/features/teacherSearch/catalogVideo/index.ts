export { useCatalogVideo } from './catalogVideo';
