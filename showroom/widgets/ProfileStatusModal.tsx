/*
 * Draws a button that opens ProfileStatusModal, once for each of two sample people.
 */
import { byId } from '../../sandbox/find';
import { toProfileStatus } from '../../sandbox/views/profileStatus';
import { Button, Text } from '../../src/ui';
import { ProfileStatusModal } from '../../src/widgets/ProfileStatusModal';
import { Kept, nothing, type States } from '../exhibit';
import { world } from '../samples';

/**
 * The id is looked up among both the people and the teachers, so it has to exist in each list.
 * Visibility starts as false; the button can only set it to true, while the modal flips it.
 */
const of = (id: number) => (
  <Kept from={false}>
    {(visible, setVisible) => (
      <>
        <Button onPress={() => setVisible(true)}>
          <Text>Открыть</Text>
        </Button>
        <ProfileStatusModal
          {...toProfileStatus(world, byId(world.people, id), byId(world.teachers, id))}
          modalVisibility={visible}
          onToggleModal={() => setVisible(!visible)}
          onPressProfileState={nothing}
          onPressVerificationState={nothing}
          onPressPayoutCardState={nothing}
          onPressOrderState={nothing}
        />
      </>
    )}
  </Kept>
);

export const states: States = { 'of a beginner': of(6), 'of somebody at work': of(4) };
