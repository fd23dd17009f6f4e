import { useEffect } from 'react';
import { useSelector } from '../../../app/store';
import { selectBankCards } from '../../../features/settings/settings';
import { Spinner } from '../../../ui';
import { showPayoutForm } from './payoutForm';

const FORM_ID = 'payout-form';

/** In a browser the payment provider's own form takes the card. */
export const AddBankCardForm = () => {
  const { webScriptLoading, controls } = useSelector(selectBankCards);
  useEffect(
    () =>
      showPayoutForm(FORM_ID, {
        onReady: () => controls.setWebScriptLoading(false),
        onCard: controls.addBankCard,
        onError: controls.setError,
      }),
    [controls],
  );
  return (
    <>
      {webScriptLoading && <Spinner style={{ flex: 1 }} />}
      <div id={FORM_ID} />
    </>
  );
};
