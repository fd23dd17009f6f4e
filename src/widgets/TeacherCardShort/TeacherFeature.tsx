/*
 * Draws one badge whose side margins give neighbours a gap of 5.
 */
import { BadgeWithIcon } from '../../ui';

type TeacherFeatureProps = { icon: string; text: string };

export const TeacherFeature = ({ icon, text }: TeacherFeatureProps) => (
  <BadgeWithIcon icon={icon} text={text} style={{ marginHorizontal: 2.5, marginBottom: 5 }} />
);
