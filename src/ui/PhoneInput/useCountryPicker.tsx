import { useState } from 'react';
import type { CountryPickerProps } from './CountryPicker';

type CountryPicker = (props: CountryPickerProps) => React.ReactNode;

/** The list of countries comes when it is first asked for. */
export const useCountryPicker = (props: Omit<CountryPickerProps, 'visible' | 'onClose'>) => {
  const [Picker, setPicker] = useState<CountryPicker>();
  const [visible, setVisible] = useState(false);
  const open = async () => {
    const loaded = await import('./CountryPicker').catch(() => undefined);
    // Without a connection the country stays as it is, and the next press tries again.
    if (!loaded) return;
    setPicker(() => loaded.CountryPicker);
    setVisible(true);
  };
  return { open, picker: Picker && <Picker {...props} visible={visible} onClose={() => setVisible(false)} /> };
};
