import { mdiStar } from '@mdi/js';
import { Palette } from '../../app/theme';
import { Box, type BoxProps, Icon, Touchable } from '../../ui';

type FiveGradeScaleSelectProps = {
  grade?: number | null;
  onSetGrade: (chosen: { grade: number }) => void;
  iconSize?: number;
  disabled?: boolean;
  /** Of the stars beyond the grade. */
  restColor?: string;
  /** What is graded. */
  'aria-label'?: string;
  containerBoxProps?: BoxProps;
};

const GRADES = [1, 2, 3, 4, 5];

/** All lit stars have the colour of the grade. */
export const getGradeColor = (grade: number) => {
  if (grade <= 2) return Palette.Danger();
  return grade <= 3 ? Palette.Warning() : Palette.Success();
};

/** A grade from 1 to 5, given by a press on a star. */
export const FiveGradeScaleSelect = ({
  grade,
  onSetGrade,
  iconSize = 40,
  disabled = false,
  restColor = Palette.Gray150(),
  'aria-label': label,
  containerBoxProps,
}: FiveGradeScaleSelectProps) => (
  <Box
    role="radiogroup"
    aria-label={label}
    flexDirection="row"
    alignItems="center"
    justifyContent="center"
    {...containerBoxProps}
  >
    {GRADES.map((star) => (
      <Touchable
        key={star}
        role="radio"
        aria-label={`Оценка ${star}`}
        aria-checked={star === grade}
        disabled={disabled}
        // One stop for the Tab key; from there the arrows lead on.
        tabIndex={star === (grade || 1) ? 0 : -1}
        onPress={() => onSetGrade({ grade: star })}
      >
        <Icon path={mdiStar} size={iconSize} color={grade && star <= grade ? getGradeColor(grade) : restColor} />
      </Touchable>
    ))}
  </Box>
);
