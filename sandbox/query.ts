const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/**
 * The query of a call. The app writes its values as they are, so that "+7 900 …" keeps its plus. An empty value
 * stands for null, a list repeats its key.
 */
export const parseQuery = (raw: string) => {
  const pairs = raw
    .replace(/^\?/, '')
    .split('&')
    .filter(Boolean)
    .map((pair) => {
      const [name = '', ...value] = pair.split('=');
      return { name: decode(name), value: decode(value.join('=')) };
    });
  const texts = (name: string) => pairs.filter((pair) => pair.name === name && pair.value).map(({ value }) => value);
  const text = (name: string) => texts(name)[0];
  const number = (name: string) => {
    const value = text(name);
    return value === undefined || Number.isNaN(Number(value)) ? undefined : Number(value);
  };
  return {
    text,
    number,
    /** True, false, or undefined for an empty or missing value. */
    flag: (name: string) => (text(name) === undefined ? undefined : text(name) === 'true'),
    numbers: (name: string) => texts(name).map(Number),
  };
};

export type Query = ReturnType<typeof parseQuery>;
