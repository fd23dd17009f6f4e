/*
 * Builds four notices that differ only in type and icon, each with its children set as text beside
 * the icon.
 */
import { mdiAlertCircle, mdiAlertOctagon, mdiCheckCircle, mdiInformation } from '@mdi/js';
import type { ReactNode } from 'react';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Notice, type NoticeType } from './Notice';

/**
 * Called once per kind at module level, which keeps each component's identity stable between
 * renders. The icon names no colour, so `Notice` supplies it.
 */
const readyMade =
  (type: NoticeType, icon: string) =>
  ({ children }: { children?: ReactNode }) => (
    <Notice type={type}>
      <Icon path={icon} style={{ fontSize: 22, marginRight: 10 }} />
      <Text fontSize={15} lineHeight={22} style={{ flex: 1, minWidth: 0 }}>
        {children}
      </Text>
    </Notice>
  );

export const NoticeInfo = readyMade('info', mdiInformation);
export const NoticeSuccess = readyMade('success', mdiCheckCircle);
export const NoticeWarning = readyMade('warning', mdiAlertOctagon);
export const NoticeDanger = readyMade('danger', mdiAlertCircle);
