/*
 * Draws one row for a file, on the server or just picked, with a preview, its name and, if
 * `onDelete` is given, a delete button. A press on a server file starts the download, whose start
 * and finish callbacks switch `busy`; that flag covers the preview with a spinner and is handed to
 * the buttons. Deleting plays the leaving animation first and calls `onDelete` after it, and the
 * row shows itself again if its parent still lists it.
 */
import { mdiArrowDownCircleOutline, mdiCloseCircleOutline, mdiFileOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Attachment, getAttachmentHeaders, getAttachmentScr } from '../../api';
import { sessionService } from '../../app/sessionService';
import { Palette } from '../../app/theme';
import type { PickedFile } from '../../platform/filePicker.types';
import { tellFailedPress } from '../../services';
import { AnimatedView, Icon, Spinner, Text, Touchable } from '../../ui';
import { AttachmentImage } from './AttachmentImage';
import { downloadAttachment } from './downloadAttachment';

type ShownFile = Pick<PickedFile, 'name' | 'mimeType' | 'imagePreview'>;

type AttachmentItemProps = {
  /** A file on the server; a press downloads it. */
  attachment?: Attachment;
  /** A file that has been picked and not sent yet. */
  file?: ShownFile;
  /**
   * Takes the row out of its list, at once or until the returned promise ends. A row that is still listed then comes
   * back, and a failure is told.
   */
  onDelete?: () => unknown;
};

/**
 * In milliseconds. It is longer than the 200 of `leaving`, so the row has faded out before
 * `onDelete` may take it from the list.
 */
const LEAVING_TIME = 300;

const appearance = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: -20 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: 300,
  animationTimingFunction: 'ease-in-out',
} as const;

const leaving = {
  animationName: {
    from: { opacity: 1, transform: [{ translateX: 0 }] },
    to: { opacity: 0, transform: [{ translateX: 20 }] },
  },
  animationDuration: 200,
  animationTimingFunction: 'ease-in-out',
} as const;

/**
 * Read anew at each call, so a download goes with the token that the session holds at the moment
 * of the press.
 */
const getToken = () => sessionService.getSessionState().token ?? '';

const Preview = ({ attachment, file, busy }: AttachmentItemProps & { busy: boolean }) => {
  // `attachment` goes before `file` if both are given. A type such as 'image/svg+xml' leads to a
  // picture, a missing one to the file icon.
  const mimeType = (attachment ?? file)?.mimeType ?? '';
  const src = attachment && getAttachmentScr(attachment.url);
  return (
    <View style={styles.preview}>
      {mimeType.startsWith('image') ? (
        <AttachmentImage
          src={src}
          file={file}
          headers={src ? getAttachmentHeaders(src, getToken()) : undefined}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Icon path={mdiFileOutline} color={Palette.Primary()} />
      )}
      {busy && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <Spinner size="small" />
        </View>
      )}
    </View>
  );
};

/** A row for a file of a homework. */
export const AttachmentItem = ({ attachment, file, onDelete }: AttachmentItemProps) => {
  const [busy, setBusy] = useState(false);
  const [removing, setRemoving] = useState(false);
  const name = (attachment ?? file)?.name ?? '';

  // Nothing is deleted at the press itself: the row leaves first, and the real work waits for the
  // timer.
  const remove = () => {
    // Also turns off presses on the whole row, so neither a second removal nor a download can be
    // pressed while this one is under way.
    setRemoving(true);
    setTimeout(async () => {
      try {
        // `await` takes a plain result as well as a promise, and the `catch` gets both a throw and
        // a rejection.
        await onDelete?.();
      } catch (error) {
        tellFailedPress(error);
      }
      // Comes after success and failure alike. A row that is still listed changes from `leaving`
      // to `appearance` and so fades in again.
      setRemoving(false);
    }, LEAVING_TIME);
  };

  // Does nothing for a picked file, which has no `attachment`.
  const download = () =>
    attachment &&
    downloadAttachment({
      attachment,
      token: getToken(),
      onStart: () => setBusy(true),
      onFinish: () => setBusy(false),
    });

  const content = (
    <>
      <Preview attachment={attachment} file={file} busy={busy} />
      <Text fontSize={14} numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {!onDelete && <Icon path={mdiArrowDownCircleOutline} color={Palette.Primary()} />}
    </>
  );

  return (
    <AnimatedView pointerEvents={removing ? 'none' : 'auto'} style={[styles.row, removing ? leaving : appearance]}>
      {attachment ? (
        <Touchable busy={busy} onPress={download} style={styles.content}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {onDelete && (
        <Touchable aria-label={`Удалить: ${name}`} busy={busy || removing} hitSlop={8} onPress={remove}>
          <Icon path={mdiCloseCircleOutline} color={Palette.Primary()} />
        </Touchable>
      )}
    </AnimatedView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 15 },
  preview: {
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: Palette.Gray240(),
  },
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: Palette.White(0.5) },
  name: { flex: 1 },
});
