export const ADDRESSES_TEXTS = {
  label: 'Укажите адрес (не обязательно точный)',
  placeholder: 'Например, улица Мира',
  status: { loading: 'Загрузка...', notFound: 'Не найдено ни одного адреса.' },
};

export const EDUCATIONAL_INSTITUTIONS_TEXTS = {
  label: 'Где вы учитесь?',
  placeholder: 'МГУ имени М. В. Ломоносова',
  status: { loading: 'Загрузка...', notFound: 'Не найдено ни одного учебного заведения.' },
};

export const SEARCH_SUBJECT_SELECT_TEXTS = {
  label: 'Уточним предмет?',
  placeholder: 'Введите название предмета',
  status: { loading: 'Загрузка...', notFound: 'Не найдено ни одного предмета.' },
};

export const DISTRICTS_TEXTS = {
  changeAreaButtonText: 'Выбрать регион',
  label: 'Укажите метро, район, город или посёлок',
  placeholder: 'Например, Охотный ряд',
  status: { empty: 'Не найдено ни одного района или метро.', loading: 'Загрузка...' },
};
