/** Cuts a list into pages of the given size; the last page holds the rest. */
export const getSubArrayBySize = <Item>({
  array,
  size,
}: {
  array: readonly Item[] | null | undefined;
  size: number;
}) => {
  const items = array ?? [];
  return Array.from({ length: Math.ceil(items.length / size) }, (_, page) =>
    items.slice(page * size, (page + 1) * size),
  );
};
