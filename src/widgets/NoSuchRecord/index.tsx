import { useNavigation } from '../../app/navigation';
import { ResultView } from '../ResultView';

/** In place of a record that isn't there: says so, and leads back. */
export const NoSuchRecord = ({ message }: { message: string }) => {
  const { goBack, canGoBack } = useNavigation();
  return (
    <ResultView
      type="error"
      title="Упс!"
      message={message}
      // A guest's link may lie on nothing.
      buttonTitle={canGoBack() ? 'Назад' : undefined}
      onButtonPress={goBack}
      containerStyle={{ paddingHorizontal: 25 }}
    />
  );
};
