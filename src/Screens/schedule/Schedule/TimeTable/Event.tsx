/*
 * Picks the block for an event by its eventType and gives it a press handler that opens the
 * matching editor, with the whole object as the parameter. Whatever isn't a lesson is taken for a
 * time frame and goes to EditEvent.
 */
import { Screens, useNavigation } from '../../../../app/navigation';
import type { ScheduleEvent } from '../../../../features/schedule/schedule';
import { TimeTableLesson } from './TimeTableLesson';
import { TimeTableOneTimeThing } from './TimeTableOneTimeThing';

/** The block of a lesson or an affair, which opens its editor. */
export const Event = ({ event, isNarrow }: { event: ScheduleEvent; isNarrow: boolean }) => {
  const { navigate } = useNavigation();
  if (event.eventType === 'lesson') {
    const lesson = event.eventObject;
    return (
      <TimeTableLesson lesson={lesson} isNarrow={isNarrow} onPress={() => navigate(Screens.EditLesson, { lesson })} />
    );
  }
  const timeFrame = event.eventObject;
  return (
    <TimeTableOneTimeThing
      timeFrame={timeFrame}
      isNarrow={isNarrow}
      onPress={() => navigate(Screens.EditEvent, { timeFrame })}
    />
  );
};
