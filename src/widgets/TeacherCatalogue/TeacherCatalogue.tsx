import { type ComponentProps, type ComponentType, memo, useEffect } from 'react';
import type { ViewabilityConfig } from 'react-native';
import type { CatalogueTeacher } from '../../api';
import { AvatarVideoEvents, emit } from '../../app/events';
import { mediaQueries } from '../../app/theme';
import { useMediaQuery } from '../../ui';
import { useSilenceOnLeave } from '../Avatar';
import { PagedList } from '../PagedList';
import { TeacherCardShort } from '../TeacherCardShort';
import { useIdsInSight } from './useIdsInSight';

type ForEachCard = {
  /** Of the order: the cards show its prices and highlight the rest. Lists that stay the same spare drawing. */
  subjectId?: number | null;
  subjectDivisionIds?: readonly number[];
  subjectAdditionIds?: readonly number[];
  /** What can be done with a teacher here. */
  Actions: ComponentType<{ teacher: CatalogueTeacher }>;
  /** Before a teacher's id in the id by which his video is called. */
  videoIdPrefix: string;
  onShowFullCard: (teacher: CatalogueTeacher) => void;
};

type CardProps = ForEachCard & { teacher: CatalogueTeacher };

/** Drawn again only when the teacher or the order has changed. */
const Card = memo(
  ({ teacher, Actions, onShowFullCard, ...card }: CardProps) => (
    <TeacherCardShort
      {...card}
      teacher={teacher}
      actionsButtons={<Actions teacher={teacher} />}
      onPressShowFullCard={() => onShowFullCard(teacher)}
    />
  ),
  (before, after) =>
    before.teacher === after.teacher &&
    before.subjectId === after.subjectId &&
    before.subjectDivisionIds === after.subjectDivisionIds &&
    before.subjectAdditionIds === after.subjectAdditionIds,
);

type List = Omit<
  ComponentProps<typeof PagedList<CatalogueTeacher>>,
  'items' | 'renderItem' | 'paused' | 'onViewableItemsChanged' | 'viewabilityConfig'
>;

type TeacherCatalogueProps = ForEachCard & List & { teachers: CatalogueTeacher[] };

/** So much of a card, for so long, and its teacher may speak. */
const onDesktop: ViewabilityConfig = { itemVisiblePercentThreshold: 65, minimumViewTime: 500 };
const onMobile: ViewabilityConfig = { itemVisiblePercentThreshold: 20, minimumViewTime: 500 };

/**
 * Teachers who suit an order. The first one in sight presents himself; while another tab or screen covers the list, it is
 * silent and loads nothing.
 */
export const TeacherCatalogue = ({
  teachers,
  subjectId,
  subjectDivisionIds,
  subjectAdditionIds,
  Actions,
  videoIdPrefix,
  onShowFullCard,
  ...list
}: TeacherCatalogueProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { isFocused, idsInSight, onViewableItemsChanged } = useIdsInSight();
  useSilenceOnLeave();
  useEffect(() => {
    const [first] = idsInSight;
    if (first !== undefined) emit(AvatarVideoEvents.PLAY, `${videoIdPrefix}${first}`);
  }, [idsInSight, videoIdPrefix]);

  return (
    <PagedList
      {...list}
      // Another list, since the framework lets none change its `viewabilityConfig`.
      key={desktop ? 'desktop' : 'mobile'}
      items={teachers}
      renderItem={(teacher) => (
        <Card
          teacher={teacher}
          subjectId={subjectId}
          subjectDivisionIds={subjectDivisionIds}
          subjectAdditionIds={subjectAdditionIds}
          Actions={Actions}
          videoIdPrefix={videoIdPrefix}
          onShowFullCard={onShowFullCard}
        />
      )}
      paused={!isFocused}
      viewabilityConfig={desktop ? onDesktop : onMobile}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
};
