import { createRelation, type Relation, type World } from '../world';
import { toMoment } from '../world/sample';

export const relationOf = ({ relations }: World, orderId: number, teacherId: number) =>
  relations.find((relation) => relation.orderId === orderId && relation.teacherId === teacherId);

export const relationsOfOrder = ({ relations }: World, orderId: number) =>
  relations.filter((relation) => relation.orderId === orderId);

/**
 * The teachers whom the client sees at his order, the last change first: not those whom he removed, nor those who passed
 * it by without having been asked.
 */
export const relationsForClient = (world: World, orderId: number) =>
  relationsOfOrder(world, orderId)
    .filter(
      ({ isUnsuitableForClient, response, taken, isPreferred, isPreviouslyAppointed }) =>
        !isUnsuitableForClient && (response || taken || isPreferred || isPreviouslyAppointed),
    )
    .sort((one, other) => other.relevanceDate.localeCompare(one.relevanceDate));

/** Changes what ties a teacher to an order, and notes when; the first change begins the relation. */
export const changeRelation = (
  world: World,
  { orderId, teacherId }: { orderId: number; teacherId: number },
  changes: Partial<Omit<Relation, 'orderId' | 'teacherId'>>,
): Relation => {
  const relevanceDate = toMoment(world.clock.now());
  const present = relationOf(world, orderId, teacherId);
  if (present) return Object.assign(present, { relevanceDate, ...changes });
  const relation = createRelation({ orderId, teacherId, relevanceDate, ...changes });
  world.relations.push(relation);
  return relation;
};
