/*
 * Lets the client pick additions to the subject from a list and describe another in free text. The
 * two go to separate handlers and are kept apart, the picked ids in the order's params and the
 * text in its additional properties, so neither clears the other here. The text input doesn't
 * depend on the list, so it can be used while the list is loading or has failed.
 */
import { View } from 'react-native';
import { Box, Input } from '../../../../ui';
import { LoadingOrError, SubjectAdditionsIdsSelect } from '../../../../widgets';
import { field } from './field';

/**
 * Both the label and the placeholder of the free text input.
 */
const OTHER = 'Свободный выбор дополнения';

/** What the lessons are for: some of what is usual for the subject, something else, or both. */
export const SubjectAdditionField = field(({ state, order, properties, handlers }) => (
  <View>
    <Box flexDirection="row" flexWrap="wrap" gap={10}>
      <SubjectAdditionsIdsSelect
        subjectAdditions={state.additions}
        subjectAdditionsIds={order.subjectAdditionIds}
        onSetSubjectAdditionIds={({ subjectAdditionId }) => handlers.handleSetSubjectAdditionId({ subjectAdditionId })}
      />
    </Box>
    <LoadingOrError
      loading={state.loadingAdditions}
      error={!!state.errorLoadingAdditions}
      errorMessage={state.errorLoadingAdditions?.message ?? ''}
      onRetry={handlers.handleLoadAdditions}
    />
    <View style={{ marginTop: 15 }}>
      <Input
        label={OTHER}
        placeholder={OTHER}
        value={properties.subjectAdditionFreeText.value}
        onChangeText={(subjectAdditionFreeText) =>
          handlers.handleSetSubjectAdditionFreeText({ subjectAdditionFreeText })
        }
      />
    </View>
  </View>
));
