import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { selectTeachingPlaceEditor } from '../../../../features/teacherProfile/teacherEdit';
import { MOSCOW_AREA_ID, SPB_AREA_ID } from '../../../../orderParams/constants';
import { Checkbox, FormFieldInvalidMessage, Label } from '../../../../ui';
import { AddressSelect, AwayConditionsSelect, StationsInRangeSelect } from '../../../../widgets';
import { Dialog } from '../../../../widgets/Dialog';
import { EditorFooter } from '../EditorFooter';
import { type FieldRef, useFirstMistake } from '../useFirstMistake';
import { useUntilGone } from '../useUntilGone';

type PlaceEditor = ReturnType<typeof selectTeachingPlaceEditor>;

const Fields = ({
  area,
  editedTeachingPlace: place,
  validity,
  teachingPlaceEditControls: edit,
  fieldRef,
}: PlaceEditor & { fieldRef: FieldRef }) => {
  const hasMetro = area?.id === MOSCOW_AREA_ID || area?.id === SPB_AREA_ID;
  return (
    <>
      <View ref={fieldRef('lessonsFormat')}>
        <Checkbox checked={place.isLessonsConducted} onPress={edit.toggleIsLessonsConducted}>
          Принимаю учеников по этому адресу
        </Checkbox>
        <Checkbox checked={place.isDeparting} onPress={edit.toggleIsDeparting}>
          Выезжаю с этого адреса к ученикам
        </Checkbox>
        <FormFieldInvalidMessage>{validity.lessonsFormat}</FormFieldInvalidMessage>
      </View>
      <View ref={fieldRef('fullAddress')}>
        <AddressSelect
          label="Адрес (с номером дома)"
          placeholder="Поиск адреса, начните вводить"
          areaId={area?.id}
          value={place.addressString}
          onSelect={edit.setAddress}
          invalidMessage={validity.fullAddress}
        />
      </View>
      <View ref={fieldRef('stationsInRange')} style={styles.stations}>
        <Label>
          {hasMetro
            ? 'Метро, район или город, к которому относится адрес'
            : 'Район или город, к которому относится адрес'}
        </Label>
        <StationsInRangeSelect
          areaId={area?.id}
          isExternalLessons={place.isLessonsConducted}
          stationsInRange={place.stationsInRange}
          onSetStationsInRange={edit.setStationsInRange}
          invalidMessage={validity.stationsInRange}
        />
      </View>
      {place.isDeparting && (
        <AwayConditionsSelect
          value={place}
          onChange={({ awayConditions, awayConditionsTime }) =>
            edit.setAwayConditions(awayConditions, awayConditionsTime)
          }
          awayConditionsInvalidMessage={validity.awayConditions}
          awayConditionsTimeInvalidMessage={validity.awayConditionsTime}
        />
      )}
    </>
  );
};

export const EditTeachingPlaceModal = () => {
  const current = useSelector(selectTeachingPlaceEditor);
  const editor = useUntilGone(current, current.visible);
  const { scrollViewRef, fieldRef, scrollToFirstMistake } = useFirstMistake();
  const { controls, teachingPlaceEditControls } = editor;
  const { checkValidity, closeTeachingPlaceEditor } = teachingPlaceEditControls;
  const { id } = editor.editedTeachingPlace;
  const remove = (stored: number) => {
    controls.deleteTeachingPlace(stored);
    closeTeachingPlaceEditor();
  };
  return (
    <Dialog
      visible={current.visible}
      onRequestClose={closeTeachingPlaceEditor}
      title={id ? 'Редактировать адрес' : 'Добавить адрес'}
      width={700}
      scrollable
      scrollViewRef={scrollViewRef}
    >
      <View style={styles.fields}>
        <Fields {...editor} fieldRef={fieldRef} />
        <View style={styles.footer}>
          <EditorFooter
            saveButtonTitle="Сохранить адрес"
            onPressSave={() => checkValidity({ onValid: controls.saveTeachingPlace, onInvalid: scrollToFirstMistake })}
            deleteButtonTitle="Удалить адрес"
            onPressDelete={id ? () => remove(id) : undefined}
            deleteDialogText="Вы действительно хотите удалить адрес?"
          />
        </View>
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({
  fields: { gap: 15 },
  stations: { marginTop: 10 },
  footer: { marginTop: 10 },
});
