export { EventDateTimeSelect } from './EventDateTimeSelect';
