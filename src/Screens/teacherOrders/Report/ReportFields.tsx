import { mdiCurrencyRub } from '@mdi/js';
import { View } from 'react-native';
import { type ReportField, ReportFieldDataType, ReportFieldType } from '../../../api';
import { dayjs } from '../../../app/dates';
import { useSelector } from '../../../app/store';
import { selectReportFields } from '../../../features/teacherOrders/reports';
import { DateTimePicker, DateTimePickerDisplayType, FormFieldInvalidMessage, Input, NumberInput } from '../../../ui';

const DATE = 'YYYY-MM-DDTHH:mm:ss';
const TIME = 'HH:mm:ss';

type FieldProps = { field: ReportField; invalidMessage?: string; onChange: (value: string | number) => void };

const Field = ({ field: { dataType, type, value, label }, invalidMessage, onChange }: FieldProps) => {
  const common = { label, invalidMessage };
  // An empty field is not a nought.
  const number = value === '' ? undefined : Number(value);
  switch (dataType) {
    case ReportFieldDataType.Time:
      return (
        <DateTimePicker
          {...common}
          mode="time"
          value={value ? dayjs(String(value), TIME) : undefined}
          onChange={(time) => onChange(time.format(TIME))}
        />
      );
    case ReportFieldDataType.Date:
      return (
        <DateTimePicker
          {...common}
          mode="date"
          displayFormat="LL"
          displayType={DateTimePickerDisplayType.CalendarAndroid}
          value={value ? dayjs(String(value), DATE) : undefined}
          onChange={(day) => onChange(day.startOf('day').format(DATE))}
        />
      );
    case ReportFieldDataType.Integer:
      return <NumberInput {...common} type="integer" value={number} onChange={onChange} />;
    case ReportFieldDataType.Money:
      return (
        <NumberInput
          {...common}
          type="integer"
          rightIcon={mdiCurrencyRub}
          placeholder="укажите стоимость"
          value={number}
          onChange={onChange}
        />
      );
    case ReportFieldDataType.String: {
      const isArea = type === ReportFieldType.TextArea;
      return (
        <Input
          {...common}
          autoCorrect={false}
          multiline={isArea}
          autoGrow={isArea}
          inputStyle={isArea && { height: 120 }}
          value={String(value ?? '')}
          onChangeText={onChange}
        />
      );
    }
    default:
      // It can't be filled in here, but it can be what keeps the report from being sent.
      return <FormFieldInvalidMessage>{invalidMessage && `${label}: ${invalidMessage}`}</FormFieldInvalidMessage>;
  }
};

export const ReportFields = () => {
  const { currentReport, currentReportInvalidFields, controls } = useSelector(selectReportFields);
  return currentReport?.reportFields.map((field, index) => (
    <View key={field.id} style={{ marginBottom: 20 }}>
      <Field
        field={field}
        invalidMessage={currentReportInvalidFields[index]}
        onChange={(value) => controls.setFieldValue({ index, value })}
      />
    </View>
  ));
};
