import { View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { selectEducationEditor, selectEducations } from '../../../../features/teacherProfile/teacherEdit';
import { Text } from '../../../../ui';
import { AddButton } from '../AddButton';
import { EntryCard } from '../EntryCard';
import { EntryList } from '../EntryList';
import { InvalidMessage } from '../InvalidMessage';
import { EditEducationModal } from './EditEducationModal';

/** Where the teacher has studied. */
export const Educations = () => {
  const { educations, valid, messages } = useSelector(selectEducations);
  const { educationEditControls } = useSelector(selectEducationEditor);
  return (
    <View>
      {!valid && <InvalidMessage>{messages.join('\n')}</InvalidMessage>}
      <View style={{ gap: 15 }}>
        <EntryList name="educations" entries={educations}>
          {(education) => {
            const { institution, institutionName, institutionDivision, divisionName, speciality } = education;
            return (
              <EntryCard
                title={`${institution?.name ?? institutionName} - ${education.graduationYear}`}
                onEdit={() => educationEditControls.openEducationEditor(education)}
              >
                <Text appearance="secondary">
                  {[institutionDivision?.name ?? divisionName, speciality].filter(Boolean).join(', ')}
                </Text>
              </EntryCard>
            );
          }}
        </EntryList>
      </View>
      <AddButton text="Добавить образование" onPress={() => educationEditControls.openEducationEditor()} />
      <EditEducationModal />
    </View>
  );
};
