import { useEffect } from 'react';
import { useSelector } from '../../../app/store';
import { selectBankCards } from '../../../features/settings/settings';
import { Spinner } from '../../../ui';
import { InAppWebView } from '../../../widgets';

/** On phones a page of the site takes the card. */
export const AddBankCardForm = () => {
  const { addBankCardUrl, controls } = useSelector(selectBankCards);
  useEffect(() => {
    controls.getAddBankCardUrl();
  }, [controls]);
  if (!addBankCardUrl) return <Spinner style={{ flex: 1 }} />;
  return (
    <InAppWebView
      url={addBankCardUrl}
      webViewProps={{ onMessage: ({ nativeEvent }) => controls.handleAddCardPageMessage(nativeEvent.data) }}
    />
  );
};
