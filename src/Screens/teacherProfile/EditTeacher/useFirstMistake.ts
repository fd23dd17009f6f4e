import { useRef } from 'react';
import type { View } from 'react-native';
import { useScrollToView } from '../../../ui';

/** Scrolls a long form to its first message, which may stand far above the button that was pressed. */
export const useFirstMistake = () => {
  const { scrollViewRef, scrollToView } = useScrollToView({ offset: 20 });
  const fields = useRef(new Map<string, View | null>());
  return {
    scrollViewRef,
    /** The `ref` of the field that has this name in the messages. */
    fieldRef: (name: string) => (field: View | null) => {
      fields.current.set(name, field);
    },
    scrollToFirstMistake: (messages: object) => {
      const [name = ''] =
        Object.entries(messages).find(([field, message]) => message && fields.current.has(field)) ?? [];
      scrollToView(fields.current.get(name));
    },
  };
};

export type FieldRef = ReturnType<typeof useFirstMistake>['fieldRef'];
