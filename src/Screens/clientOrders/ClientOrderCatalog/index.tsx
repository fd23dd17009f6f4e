const ClientOrderCatalog = () => null;

export default ClientOrderCatalog;
