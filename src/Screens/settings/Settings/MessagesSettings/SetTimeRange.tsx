/*
 * Shows a time range as a field in words and opens a dialog to change it. The range itself stays
 * with the parent: only the dialog's visibility is kept here, and a confirmed range goes straight
 * to `onChange`.
 */
import { mdiChevronRight } from '@mdi/js';
import { useState } from 'react';
import type { TimeRange } from '../../../../features/settings/settings';
import { FieldButton } from '../../FieldButton';
import { SettingsModal } from '../../SettingsModal';
import { SetTimeRangeModal } from './SetTimeRangeModal';
import { describeTimeRange } from './timeRanges';

type SetTimeRangeProps = TimeRange & { title: string; onChange: (range: TimeRange) => void };

/** When notifications may come on some days. */
export const SetTimeRange = ({ title, onChange, ...range }: SetTimeRangeProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // The title continues a sentence in the dialog: "В рабочие дни" gives "Уведомления в рабочие
  // дни".
  const days = title.toLowerCase();
  return (
    <>
      <FieldButton
        label={title}
        value={describeTimeRange(range)}
        icon={mdiChevronRight}
        onPress={() => setIsOpen(true)}
      />
      <SettingsModal visible={isOpen} onRequestClose={close} headingTitle={`Уведомления ${days}`}>
        <SetTimeRangeModal days={days} range={range} onChange={onChange} onRequestClose={close} />
      </SettingsModal>
    </>
  );
};
