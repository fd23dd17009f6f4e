/*
 * Shows the in-app web view loading an icon by a root-relative path.
 */
import { InAppWebView } from '../../src/widgets';
import type { States } from '../exhibit';

export const size = { height: 200 };

export const states: States = { usual: <InAppWebView url="/icon.svg" /> };
