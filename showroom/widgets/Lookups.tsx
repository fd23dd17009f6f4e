/*
 * Shows the fields that look something up: regions, subjects, addresses, cities, institutions and
 * what belongs to them. Each sits in a Kept, which passes down the current value and a setter, so
 * that a choice stays visible. The plain selects keep a record, while those called "or as typed"
 * can also keep the text itself.
 */
import {
  getInstitutionsMW,
  getSchoolsMW,
  getSubjectsFull,
  getSubjectsGroupsFull,
  type InstitutionData,
  type SubjectData,
} from '../../src/api';
import {
  AddressSelect,
  AreaSelect,
  CountrySelect,
  InstitutionDivisionSelect,
  InstitutionSelect,
  InstitutionSelectAutocomplete,
  LocalitySelect,
  LocalitySelectAutocomplete,
  SpecialitySelect,
  SubjectSelect,
} from '../../src/widgets';
import { Kept, type States } from '../exhibit';
import { world } from '../samples';

/**
 * A record when picked from the list, a string when typed, undefined while there is neither.
 */
type Value<Item> = Item | string | undefined;

export const size = { width: 360 };

/**
 * Undefined if the sandbox has no areas; the region field then starts without a choice.
 */
const [area] = world.areas;
/**
 * Supplies the city for the institution field and the id for the faculty field; both read it with
 * "?." and pass undefined if there is none.
 */
const [institution] = world.institutions;

/**
 * Where a field starts from undefined, the type of Kept is written out, as undefined alone would
 * not tell it what may be kept later. Fields that accept typed text give the same setter to
 * onSelect and onCreate, so either way the value is replaced. The school and institution fields
 * take their search function through the same prop, getInstitutionsMW, and differ in what is
 * passed there.
 */
export const states: States = {
  region: <Kept from={area}>{(selected, onSelect) => <AreaSelect selected={selected} onSelect={onSelect} />}</Kept>,
  subject: (
    <Kept<SubjectData | undefined> from={undefined}>
      {(selected, onSelect) => (
        <SubjectSelect selected={selected} onSelect={onSelect} getSubjectsRemoteApi={getSubjectsFull} />
      )}
    </Kept>
  ),
  'subject of a group': (
    <Kept<SubjectData | undefined> from={undefined}>
      {(selected, onSelect) => (
        <SubjectSelect selected={selected} onSelect={onSelect} getSubjectsGroupsRemoteApi={getSubjectsGroupsFull} />
      )}
    </Kept>
  ),
  address: (
    <Kept<Parameters<typeof AddressSelect>[0]['value']> from={undefined}>
      {(value, onSelect) => <AddressSelect label="Адрес" areaId={1} value={value} onSelect={onSelect} />}
    </Kept>
  ),
  city: (
    <Kept<{ id: number; name: string } | undefined> from={undefined}>
      {(selected, onSelect) => <LocalitySelect selected={selected} onSelect={onSelect} />}
    </Kept>
  ),
  'city, or as typed': (
    <Kept<Value<{ id: number; name: string }>> from={undefined}>
      {(value, keep) => <LocalitySelectAutocomplete label="Город" value={value} onSelect={keep} onCreate={keep} />}
    </Kept>
  ),
  school: (
    <Kept<InstitutionData | undefined> from={undefined}>
      {(selected, onSelect) => (
        <InstitutionSelect
          label="Школа"
          localityId={1}
          getInstitutionsMW={getSchoolsMW}
          selected={selected}
          onSelect={onSelect}
        />
      )}
    </Kept>
  ),
  'institution, or as typed': (
    <Kept<Value<InstitutionData>> from={institution}>
      {(value, keep) => (
        <InstitutionSelectAutocomplete
          label="Учебное заведение"
          localityId={institution?.locality.id}
          getInstitutionsMW={getInstitutionsMW}
          value={value}
          onSelect={keep}
          onCreate={keep}
        />
      )}
    </Kept>
  ),
  faculty: (
    <Kept<Value<{ id: number; name: string }>> from={undefined}>
      {(value, keep) => (
        <InstitutionDivisionSelect
          label="Факультет"
          institutionId={institution?.id}
          value={value}
          onSelect={keep}
          onCreate={keep}
        />
      )}
    </Kept>
  ),
  speciality: (
    <Kept from="">
      {(value, keep) => <SpecialitySelect label="Специальность" value={value} onSelect={keep} onCreate={keep} />}
    </Kept>
  ),
  country: (
    <Kept<{ id: number; name: string } | undefined> from={undefined}>
      {(selected, onSelect) => <CountrySelect selected={selected} onSelect={onSelect} />}
    </Kept>
  ),
  'without a choice': <CountrySelect onSelect={() => {}} invalidMessage="Выберите страну" />,
};
