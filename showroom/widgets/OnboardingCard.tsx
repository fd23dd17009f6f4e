/*
 * Shows the onboarding card under a storage key of the showroom's own, different from the app's
 * wording.
 */
import { OnboardingCard } from '../../src/widgets/OnboardingCard';
import type { States } from '../exhibit';

export const states: States = {
  'first visit': (
    <OnboardingCard text="Выбирайте репетиторов, с которыми хотите связаться." asyncStorageKey="showroomOnboarding" />
  ),
};
