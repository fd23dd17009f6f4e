const ClientOrderConditions = () => null;

export default ClientOrderConditions;
