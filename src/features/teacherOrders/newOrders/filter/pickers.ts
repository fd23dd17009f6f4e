import { toPlainName } from '../../../../app/names';
import { useControls, useLocalStore } from '../../../../app/store';
import { getFilteredDistrictsBySearchTerm, toggleItemInArr } from '../../../../orderParams';
import type { FilterDistrict, FilterSubject } from './filter';

type SubjectPicker = {
  /** Missing while the teacher is still choosing from the list. */
  subject?: FilterSubject;
  subjects: FilterSubject[];
  filteredSubjects: FilterSubject[];
};

type Choice = 'divisionIds' | 'additionIds' | 'categoryIds' | 'knowledgeLevelIds';

/** For choosing a subject and what is wanted within it. The inputs of the first render count. */
export const useSelectAndEditSubject = ({ subject, subjects }: Pick<SubjectPicker, 'subject' | 'subjects'>) => {
  const [getState, setState] = useLocalStore<SubjectPicker>({ subject, subjects, filteredSubjects: subjects });

  const controls = useControls(() => {
    const toggleIn = (choice: Choice) => (id: number) => {
      const { subject: edited } = getState();
      if (edited) setState({ subject: { ...edited, [choice]: toggleItemInArr(id, edited[choice]) } });
    };
    return {
      setSubject: (chosen: FilterSubject) => setState({ subject: chosen }),
      toggleDivision: toggleIn('divisionIds'),
      toggleAddition: toggleIn('additionIds'),
      toggleCategory: toggleIn('categoryIds'),
      toggleKnowledgeLevel: toggleIn('knowledgeLevelIds'),
      setSearchTerm: (searchTerm: string) => {
        const beginning = toPlainName(searchTerm);
        setState({ filteredSubjects: subjects.filter(({ name }) => toPlainName(name).startsWith(beginning)) });
      },
    };
  });

  return { state: getState(), controls };
};

type DistrictPicker = {
  /** Missing while the teacher is still choosing from the list. */
  district?: FilterDistrict;
  districts: FilterDistrict[];
  filteredDistricts: FilterDistrict[];
};

/** For choosing a district, with or without those around it. The inputs of the first render count. */
export const useSelectAndEditDistrict = ({ district, districts }: Pick<DistrictPicker, 'district' | 'districts'>) => {
  const [getState, setState] = useLocalStore<DistrictPicker>({ district, districts, filteredDistricts: districts });

  const controls = useControls(() => ({
    setDistrict: (chosen: FilterDistrict) => setState({ district: chosen }),
    toggleIncludeNeighbourhood: () => {
      const { district: edited } = getState();
      if (edited) setState({ district: { ...edited, includeNeighbourhood: !edited.includeNeighbourhood } });
    },
    setSearchTerm: (searchTerm: string) =>
      setState({ filteredDistricts: getFilteredDistrictsBySearchTerm(districts, searchTerm) }),
  }));

  return { state: getState(), controls };
};
