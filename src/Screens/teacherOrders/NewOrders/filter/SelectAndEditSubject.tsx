import { useRef } from 'react';
import { View } from 'react-native';
import { type FilterSubject, useSelectAndEditSubject } from '../../../../features/teacherOrders/newOrders';
import { isKnowledgeLevelPossible } from '../../../../orderParams';
import { Button, type CollapsibleListHandle, CollapsibleListScrollView, Input, Text } from '../../../../ui';
import { NOTHING_FOUND } from '../../../../widgets/SearchLists';
import { Appearing } from './Appearing';
import { CheckboxList } from './CheckboxList';
import { SearchList } from './SearchList';

type SelectAndEditSubjectProps = {
  /** Missing when one is to be added. */
  subject?: FilterSubject;
  subjects: FilterSubject[];
  onChange: (subject: FilterSubject) => void;
};

/** First a subject is searched for, then what the teacher wants within it. */
export const SelectAndEditSubject = ({ onChange, ...given }: SelectAndEditSubjectProps) => {
  const { state, controls } = useSelectAndEditSubject(given);
  const list = useRef<CollapsibleListHandle>(null);
  const { subject, filteredSubjects } = state;
  if (!subject) {
    return (
      <SearchList
        placeholder="поиск предмета"
        nothingFound={NOTHING_FOUND.subject}
        items={filteredSubjects}
        onSearch={controls.setSearchTerm}
        onSelect={controls.setSubject}
      />
    );
  }

  const onExpand = (section: View) => list.current?.scrollToProperPosition(section);
  return (
    <CollapsibleListScrollView ref={list} contentContainerStyle={{ flexGrow: 1 }}>
      <Appearing moving="down" duration={250} delay={200}>
        <Input aria-label="Предмет" editable={false} value={subject.name} />
      </Appearing>
      <Appearing duration={250} delay={200} style={{ flexGrow: 1 }}>
        <CheckboxList
          header="Разделы"
          items={subject.divisions}
          selected={subject.divisionIds}
          onToggle={controls.toggleDivision}
          onExpand={onExpand}
        />
        <CheckboxList
          header="Дополнения"
          items={subject.additions}
          selected={subject.additionIds}
          onToggle={controls.toggleAddition}
          onExpand={onExpand}
        />
        <CheckboxList
          header="Категории учеников"
          items={subject.categories}
          selected={subject.categoryIds}
          onToggle={controls.toggleCategory}
          onExpand={onExpand}
        />
        {isKnowledgeLevelPossible(subject.id) && (
          <CheckboxList
            header="Уровень знаний"
            items={subject.knowledgeLevels}
            selected={subject.knowledgeLevelIds}
            onToggle={controls.toggleKnowledgeLevel}
            onExpand={onExpand}
          />
        )}
        <View style={{ marginTop: 'auto', paddingTop: 30 }}>
          <Button onPress={() => onChange(subject)}>
            <Text>Готово</Text>
          </Button>
        </View>
      </Appearing>
    </CollapsibleListScrollView>
  );
};
