/*
 * Shows a section that starts closed or open.
 */
import { Collapsible, CollapsibleHeader, Text } from '../../src/ui';
import type { States } from '../exhibit';

/**
 * The header is drawn from the state that Collapsible passes in, not from the initial one.
 */
const section = (expanded: boolean) => (
  <Collapsible
    expanded={expanded}
    renderHeader={(open) => <CollapsibleHeader expanded={open}>Пожелания</CollapsibleHeader>}
    renderBody={() => <Text>Занятия два раза в неделю, вечером</Text>}
  />
);

export const states: States = { closed: section(false), open: section(true) };
