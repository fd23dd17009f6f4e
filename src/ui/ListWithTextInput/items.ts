type Keys = { id: string; text: string; color?: string };

export type ReadItem<Item> = { item: Item; id: string | number; text: string; color?: string };

/** What the rows need of the items. An item without an id or a text has no row. */
export const readItems = <Item extends object>(items: readonly Item[], keys: Keys) =>
  items.flatMap((item): ReadItem<Item>[] => {
    const id: unknown = Reflect.get(item, keys.id);
    const text: unknown = Reflect.get(item, keys.text);
    const color: unknown = keys.color && Reflect.get(item, keys.color);
    if (typeof text !== 'string' || (typeof id !== 'string' && typeof id !== 'number')) return [];
    return [{ item, id, text, color: typeof color === 'string' && color ? color : undefined }];
  });
