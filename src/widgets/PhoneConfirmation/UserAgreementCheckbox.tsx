import { Checkbox, Text } from '../../ui';

type UserAgreementCheckboxProps = { agreementAccepted: boolean; onPress: () => void };

export const UserAgreementCheckbox = ({ agreementAccepted, onPress }: UserAgreementCheckboxProps) => (
  <Checkbox checked={agreementAccepted} onPress={onPress}>
    <Text fontSize={12}>Даю согласие на обработку персональных данных и соглашаюсь с условиями использования.</Text>
  </Checkbox>
);
