import { useEffect } from 'react';
import { openUrl } from '../../platform/openUrl';
import { AppEvents, subscribe, useEvent } from '../events';
import { ExternalActions } from './ExternalActions';

/** What `EXTERNAL_ACTION` carries; a bell message or a profile hint travels whole as one. */
export type ExternalActionRecord = {
  action: string;
  /** JSON, or empty. */
  actionParams?: string;
  /** The server's id of the delivery; "0" for none. */
  recipientId?: string;
};

type OrderParams = { orderId: number };

/** Parameters are what the server wrote, and may be missing. */
export type ExternalActionCallbacks = {
  showBalance: () => void;
  showNewOrder: (params: Partial<OrderParams> & { recipientId: number }) => void;
  showMyOrder: (params?: OrderParams) => void;
  showReport: (params?: OrderParams) => void;
  showNewChatMessage: (params?: { chatId: number }) => void;
  showNewOrdersList: () => void;
  showIncomingPayments: () => void;
  showTeacherInfo: () => void;
  showTeacherEditQuiz: () => void;
  showProfileSettings: () => void;
  showVerification: () => void;
  showKnowledgeBase: (params?: object) => void;
  showSupportChat: () => void;
  /** Whether the app has dealt with the address itself. */
  handleUrl: (url: string) => boolean;
};

const route = (callbacks: ExternalActionCallbacks, { action, actionParams, recipientId }: ExternalActionRecord) => {
  const params = actionParams ? JSON.parse(actionParams) : undefined;
  switch (action) {
    case ExternalActions.BALANCE:
      return callbacks.showBalance();
    case ExternalActions.ORDER:
      return callbacks.showNewOrder({ ...params, recipientId: Number(recipientId) });
    case ExternalActions.MY_ORDER:
      return callbacks.showMyOrder(params);
    case ExternalActions.REPORT:
      return callbacks.showReport(params);
    case ExternalActions.NEW_CHAT_MESSAGE:
      return callbacks.showNewChatMessage(params);
    case ExternalActions.NEW_ORDERS:
      return callbacks.showNewOrdersList();
    case ExternalActions.INCOMING_PAYMENTS:
      return callbacks.showIncomingPayments();
    case ExternalActions.TEACHER:
      return callbacks.showTeacherInfo();
    case ExternalActions.TEACHER_EDIT_QUIZ:
      return callbacks.showTeacherEditQuiz();
    case ExternalActions.PROFILE_SETTINGS:
      return callbacks.showProfileSettings();
    case ExternalActions.VERIFICATION:
      return callbacks.showVerification();
    case ExternalActions.KNOWLEDGE_BASE:
      return callbacks.showKnowledgeBase(params);
    case ExternalActions.SUPPORT_CHAT:
      return callbacks.showSupportChat();
  }
};

let follow: ((record: ExternalActionRecord) => void) | undefined;
let waiting: ExternalActionRecord | undefined;

// The press that opens the app is told before there is a screen to lead from.
subscribe(AppEvents.EXTERNAL_ACTION, (record) => {
  if (follow) follow(record);
  else waiting = record;
});

/** Leads what arrives from outside the current screen to the callbacks given at the first render. */
export const useExternalActions = (callbacks: ExternalActionCallbacks) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first callbacks serve
  useEffect(() => {
    follow = (record) => {
      try {
        route(callbacks, record);
      } catch (error) {
        console.error(error);
      }
    };
    if (waiting) follow(waiting);
    waiting = undefined;
    return () => {
      follow = undefined;
    };
  }, []);

  useEvent(AppEvents.EXTERNAL_ACTION_WITH_URL, (url) => {
    if (!callbacks.handleUrl(url)) openUrl(url);
  });
};
