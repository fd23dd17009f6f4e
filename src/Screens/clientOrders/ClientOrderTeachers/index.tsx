const ClientOrderTeachers = () => null;

export default ClientOrderTeachers;
