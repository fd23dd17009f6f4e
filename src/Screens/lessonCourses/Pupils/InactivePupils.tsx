import { PupilsList } from './PupilsList';

/** With whom the teacher has finished. */
const InactivePupils = () => <PupilsList isActive={false} />;

export default InactivePupils;
