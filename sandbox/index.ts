export { DroppedConnection, type Effect } from './effects';
export { createSandbox, type ReceivedRequest, type Sandbox } from './sandbox';

/** What the development server leaves to the sandbox; everything else belongs to the page. */
export const isSandboxPath = (path: string) => /^\/(api|sandbox)\/|\.aspx/.test(path);
