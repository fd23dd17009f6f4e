import type { Sex, YesNo } from '../../enums';
import type { AdditionalPropertyValues, OrderParams } from '../../orderParams/constants';
import { type Option, OptionButtons, type OptionLayout } from './OptionButtons';

/** What can be chosen, by the name under which it is taken and reported. */
type Fields = OrderParams & AdditionalPropertyValues & { sex: Sex; state: YesNo; examResult: string };

type Choice<Name extends keyof Fields> = { [Key in Name]: Fields[Key] };
type Setter<Name extends string> = `onSet${Capitalize<Name>}`;
type Callback<Name extends keyof Fields> = { readonly [Key in Setter<Name>]: (choice: Choice<Name>) => void };

/** A value, and a callback named after it that is given the chosen one under the same name. */
export type FieldProps<Name extends keyof Fields> = { readonly [Key in Name]?: Fields[Key] | null } & Callback<Name>;

const setterOf = <Name extends string>(name: Name) =>
  `onSet${name.charAt(0).toUpperCase()}${name.slice(1)}` as Setter<Name>;

/** The field of an order that takes one of a few options. Pressed again, an option stays chosen. */
export const singleChoice = <Name extends keyof Fields>(
  name: Name,
  options: readonly Option<Fields[Name]>[],
  layout?: OptionLayout,
) => {
  const setter = setterOf(name);
  return (props: FieldProps<Name>) => {
    const { [setter]: report }: Callback<Name> = props;
    return (
      <OptionButtons
        layout={layout}
        options={options}
        chosen={[props[name] ?? null]}
        onPress={(value) => report({ [name]: value } as Choice<Name>)}
      />
    );
  };
};
