export { DroppedConnection, type Effect } from './effects';
export { createSandbox, type ReceivedRequest, type Sandbox } from './sandbox';
