export { useClientOrder } from './clientOrder';
export { ClientOrderDisplayedConditionsPropName } from './displayedConditions';
