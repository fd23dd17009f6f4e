import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { onlyNewest } from '../../../app/latest';
import { type Screens, useFocusEffect, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { KeyboardAvoidingView, Spinner } from '../../../ui';
import { isOrderNumber, NoSuchOrder, OrderFailure } from '../NoSuchOrder';
import { Header } from './Header';
import { Navigation } from './Navigation';
import { Quiz } from './Quiz';

declare module '../../../app/navigation' {
  interface RouteParams {
    /** The field that the client wants to change: one of `ClientOrderEditorFields`. */
    ClientOrderEditor: { orderId: string; initialField: string };
  }
}

/** An editor that closes may be gone only after the next one has opened. */
const byNewest = onlyNewest();

const Editor = ({ orderId, initialField }: { orderId: number; initialField: string }) => {
  const { openId, openField, error, ...handlers } = useSelector(({ clientOrderEditor: [state, handlers] }) => ({
    openId: state.editableOrderParams?.id,
    openField: state.initialField,
    error: state.errorLoadingEditableOrderParams,
    handleLoadEditableOrder: handlers.handleLoadEditableOrder,
    handleLoadAdditions: handlers.handleLoadAdditions,
    handleLoadDivisions: handlers.handleLoadDivisions,
    handleReset: handlers.handleReset,
  }));
  const { handleLoadEditableOrder, handleLoadAdditions, handleLoadDivisions, handleReset } = handlers;

  const load = useCallback(
    () => handleLoadEditableOrder({ orderId, initialField }),
    [handleLoadEditableOrder, orderId, initialField],
  );
  useFocusEffect(load);
  // These are new functions, and run again, once the order's subject or pupil category has changed.
  useFocusEffect(handleLoadAdditions);
  useFocusEffect(handleLoadDivisions);
  useFocusEffect(useCallback(() => byNewest(handleReset), [handleReset]));

  if (openId !== orderId || openField !== initialField) {
    return error ? <OrderFailure orderId={orderId} error={error} onRetry={load} /> : <Spinner style={{ flex: 1 }} />;
  }
  return (
    <KeyboardAvoidingView>
      <View style={styles.page}>
        <Header />
        <Quiz />
        <Navigation />
      </View>
    </KeyboardAvoidingView>
  );
};

/** The client changes one thing about his published order, and what depends on it. */
const ClientOrderEditor = () => {
  const { orderId, initialField } = useParams<Screens.ClientOrderEditor>();
  if (!isOrderNumber(orderId)) return <NoSuchOrder orderId={orderId} />;
  // What is typed, and whether it was saved, belongs to one visit.
  return <Editor key={`${orderId} ${initialField}`} orderId={Number(orderId)} initialField={initialField} />;
};

export default ClientOrderEditor;

const styles = StyleSheet.create({ page: { flex: 1 } });
