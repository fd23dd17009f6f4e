export { AddressSelect } from './AddressSelect';
export { AreaSelect } from './AreaSelect';
export { CountrySelect } from './CountrySelect';
export { InstitutionDivisionSelect, SpecialitySelect } from './EducationSelects';
export { InstitutionSelect, InstitutionSelectAutocomplete } from './InstitutionSelects';
export { LocalitySelect, LocalitySelectAutocomplete } from './LocalitySelects';
export { SubjectSelect } from './SubjectSelect';
