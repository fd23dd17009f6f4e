import { useSelector } from '../../../../app/store';
import { selectDistricts, selectSubjects } from '../../../../features/teacherOrders/newOrders';
import { FilterSection } from './FilterSection';
import { SelectAndEditDistrict } from './SelectAndEditDistrict';
import { SelectAndEditSubject } from './SelectAndEditSubject';

export const SelectedSubjects = () => {
  const { selectedSubjects, notSelectedSubjects, controls } = useSelector(selectSubjects);
  return (
    <FilterSection
      title="Предметы"
      addBtnText="Добавить предмет"
      items={selectedSubjects}
      onAdd={controls.addSubject}
      onEdit={controls.editSubject}
      onRemove={controls.removeSubject}
      pickerTitle="Предмет"
      renderPicker={(subject, onChange) => (
        <SelectAndEditSubject subject={subject} subjects={notSelectedSubjects} onChange={onChange} />
      )}
    />
  );
};

export const SelectedDistricts = () => {
  const { selectedDistricts, notSelectedDistricts, controls } = useSelector(selectDistricts);
  return (
    <FilterSection
      title="Районы"
      addBtnText="Добавить район"
      items={selectedDistricts}
      onAdd={controls.addDistrict}
      onEdit={controls.editDistrict}
      onRemove={controls.removeDistrict}
      pickerTitle="Район"
      renderPicker={(district, onChange) => (
        <SelectAndEditDistrict district={district} districts={notSelectedDistricts} onChange={onChange} />
      )}
    />
  );
};
