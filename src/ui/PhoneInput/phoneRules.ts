import { useEffect, useReducer } from 'react';

type PhoneRules = typeof import('libphonenumber-js/min');

let rules: PhoneRules | undefined;
let loading: Promise<void> | undefined;

/** The numbering rules of all countries weigh more than a whole screen, so they come after the field is drawn. */
export const loadPhoneRules = () => {
  loading ??= import('libphonenumber-js/min').then(
    (loaded) => {
      rules = loaded;
    },
    () => {
      // Without a connection the field works by the plain rules; the next one tries again.
      loading = undefined;
    },
  );
  return loading;
};

export const phoneRules = () => rules;

/** The rules, as soon as they are there. */
export const usePhoneRules = () => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!rules) loadPhoneRules().then(redraw);
  }, []);
  return rules;
};
