export { useWizardLoads } from './useWizardLoads';
