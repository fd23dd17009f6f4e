/*
 * A subject field that shows either one flat list or subjects under the titles of their groups,
 * depending on the server call its owner passes. Both lists have their own state, but only the
 * chosen one is loaded, at each opening and at a retry. The flat call wins when both are given.
 */
import { StyleSheet, View } from 'react-native';
import { Select, Text } from '../../ui';
import { type ListCall, type SubjectsGroup, useSubjects } from './hooks';
import { lookupFailure } from './LookupFailure';
import { idOf, type LookupFieldProps, nameOf } from './LookupSelect';

type Named = { id: number; name: string };

type SubjectSelectProps<Subject> = Omit<LookupFieldProps<Subject>, 'label'> & {
  /** Loads one flat list; without it the subjects come in their groups. */
  getSubjectsRemoteApi?: ListCall<Subject>;
  /**
   * Giving this call also has each row drawn by OfGroup, indented and in the secondary look.
   */
  getSubjectsGroupsRemoteApi?: ListCall<SubjectsGroup<Subject>>;
};

const OfGroup = ({ name }: { name: string }) => (
  <View style={styles.ofGroup}>
    <Text appearance="secondary">{name}</Text>
  </View>
);

export const SubjectSelect = <Subject extends Named>({
  selected,
  getSubjectsRemoteApi,
  getSubjectsGroupsRemoteApi,
  ...props
}: SubjectSelectProps<Subject>) => {
  const { subjects, groups } = useSubjects({
    getSubjects: getSubjectsRemoteApi,
    getSubjectsGroups: getSubjectsGroupsRemoteApi,
  });
  // The calls are held from the first render while this is worked out at every render, so an owner
  // has to keep to one kind of call.
  const isFlat = Boolean(getSubjectsRemoteApi);
  // All three must come from the same list: loading the other one would end as failed when its
  // call is absent.
  const { loading, failed, load } = isFlat ? subjects : groups;
  // An id may belong to any group, so the groups are flattened before the lookup: subjects 1 and 2
  // in one group and 3 in the next give 1, 2, 3.
  const known = isFlat ? subjects.found : groups.found.flatMap((group) => group.subjects);
  const sections = groups.found.map(({ groupName, subjects: data }) => ({ title: groupName, data }));
  return (
    <Select<Subject>
      {...props}
      data={isFlat ? subjects.found : undefined}
      sections={isFlat ? undefined : sections}
      selected={typeof selected === 'number' ? known.find(({ id }) => id === selected) : selected}
      placeholder="выберите предмет"
      getTitle={nameOf}
      keyExtractor={idOf}
      renderItem={getSubjectsGroupsRemoteApi && (({ item }) => <OfGroup name={item.name} />)}
      loading={loading}
      failure={lookupFailure(failed, load)}
      onListOpen={load}
    />
  );
};

const styles = StyleSheet.create({ ofGroup: { paddingVertical: 15, paddingLeft: 15 } });
