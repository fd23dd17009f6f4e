/*
 * Draws one switch for each lesson format and saves a format as soon as its switch is pressed. The
 * values come straight from the store, with no local copy to keep in step.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectLessonFormat } from '../../../features/teacherProfile/teacherEdit';
import { Switch, useMediaQuery } from '../../../ui';

/**
 * The format names double as keys of the store's flags and of the saved change; "as const" keeps
 * them literal for the type check.
 */
const FORMATS = [
  { format: 'isHomeLessons', label: 'занимаюсь у себя' },
  { format: 'isExternalLessons', label: 'занимаюсь на выезде' },
  { format: 'isRemoteLessons', label: 'занимаюсь онлайн' },
] as const;

/** Where the lessons are held, which decides on the prices that are asked for. */
export const LessonFormat = () => {
  const { xlg, xxlg } = useMediaQuery(mediaQueries);
  const { controls, ...formats } = useSelector(selectLessonFormat);
  // Thin rules stand between switches in a row, so three switches get two; stacked switches get
  // none.
  const isInRow = xlg || xxlg;
  return (
    <View style={isInRow && styles.row}>
      {FORMATS.map(({ format, label }, index) => (
        <Fragment key={format}>
          {isInRow && index > 0 && <View style={styles.rule} />}
          <Switch
            label={label}
            value={formats[format]}
            onPress={() => controls.saveLessonFormat({ [format]: !formats[format] })}
          />
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  rule: { width: 1, marginHorizontal: 30, backgroundColor: Palette.Gray240() },
});
