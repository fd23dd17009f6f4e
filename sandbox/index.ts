export { DroppedConnection, type Effect } from './effects';
export { createSandbox, type ReceivedRequest, type Sandbox } from './sandbox';

/** What the development server leaves to the sandbox; everything else belongs to the page, the code here included. */
export const isSandboxPath = (path: string) => /^\/(api|sandbox)\/(?!.*\.ts(\?|$))|\.aspx/.test(path);
