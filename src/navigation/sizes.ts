export { desktopSideMenuColWidth, headerHeight } from '../app/navigation/sizes';
