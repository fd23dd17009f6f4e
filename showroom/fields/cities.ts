export type City = { id: number; title: string };

export const cities = ['Москва', 'Санкт-Петербург', 'Казань', 'Астрахань', 'Пермь'].map(
  (title, id): City => ({ id, title }),
);

/** What all fields that offer the cities have in common. */
export const cityField = {
  label: 'Город',
  placeholder: 'Выберите город',
  data: cities,
  keyExtractor: ({ id }: City) => String(id),
};
