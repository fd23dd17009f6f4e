/*
 * Shows certificates as a grid of pictures and opens one of them in a modal. Grid and modal share
 * a single state, the position of the open certificate in the list, with CLOSED for none. A press
 * on a cell sets it, the gallery's next and previous buttons move it through show, and close
 * resets it.
 */
import { useState } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Certificate } from '../../api';
import { mediaQueries, Palette } from '../../app/theme';
import { Modal, type StyleSets, Text, Touchable, useMediaQuery } from '../../ui';
import { CertificatesGallery } from './CertificatesGallery';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

/**
 * No list has an item at -1, so certificates[open] is undefined while the modal is closed, and the
 * gallery then draws nothing.
 */
const CLOSED = -1;

/** The teacher's diplomas; each opens large. */
export const Certificates = ({ certificates }: { certificates: Certificate[] }) => {
  const { select } = useMediaQuery(mediaQueries);
  const [open, setOpen] = useState(CLOSED);
  const close = () => setOpen(CLOSED);
  // Goes round at both ends. The length is added first because a remainder keeps its sign in
  // JavaScript: with 5 certificates, back from 0 gives (-1 + 5) % 5 = 4, and on from 4 gives (5 +
  // 5) % 5 = 0.
  const show = (position: number) => setOpen((position + certificates.length) % certificates.length);
  return (
    <TeacherInfoSection>
      <TeacherInfoSectionHeader>Дипломы, сертификаты</TeacherInfoSectionHeader>
      <View style={styles.grid}>
        {certificates.map(({ id, name, imageUrl }, position) => (
          <Touchable
            key={id}
            aria-label={`Открыть: ${name}`}
            onPress={() => setOpen(position)}
            style={[styles.cell, select(cells)]}
          >
            <View style={[styles.frame, select(frames)]}>
              <Image source={{ uri: imageUrl }} style={StyleSheet.absoluteFill} />
            </View>
            <Text textAlign="center" numberOfLines={2}>
              {name}
            </Text>
          </Touchable>
        ))}
      </View>
      <Modal
        visible={open !== CLOSED}
        onRequestClose={close}
        contentContainerStyle={styles.dark}
        aria-label="Дипломы, сертификаты"
      >
        <CertificatesGallery
          certificate={certificates[open]}
          onPressNext={() => show(open + 1)}
          onPressPrev={() => show(open - 1)}
          onRequestClose={close}
        />
      </Modal>
    </TeacherInfoSection>
  );
};

/**
 * Two cells to a row, or three on desktop. The widths fill the row completely, so the space
 * between pictures is padding within the cell; a gap would push the last cell onto the next row.
 */
const cells: StyleSets<ViewStyle> = { mobile: { width: '50%' }, desktop: { width: `${100 / 3}%` } };

/**
 * The picture is laid absolutely over its frame and adds nothing to its size, so the frame needs a
 * height of its own.
 */
const frames: StyleSets<ViewStyle> = { mobile: { width: 120, height: 120 }, desktop: { width: '100%', height: 140 } };

const styles = StyleSheet.create({
  // The white name under the picture stands out from the page.
  dark: { backgroundColor: Palette.Black(0.6) },
  // The space within the outer cells doesn't move them out of line.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -10 },
  cell: { alignItems: 'center', padding: 10, marginBottom: 10 },
  frame: { borderRadius: 10, borderWidth: 1, borderColor: Palette.Gray180(), overflow: 'hidden', marginBottom: 10 },
});
