import { deleteToast, showToastAfterSignOut } from '../../services';

const KEY = 'signedOut';

const texts = {
  ended: {
    title: 'Вы вышли из личного кабинета',
    message: 'Сеанс закончился. Войдите снова: то, что не было сохранено, нужно ввести ещё раз.',
  },
  enteredAnewInOtherTab: {
    title: 'Вход выполнен заново',
    message: 'Это сделано в другой вкладке браузера. То, что не было сохранено, нужно ввести ещё раз.',
  },
  leftInOtherTab: { title: 'Вы вышли из личного кабинета', message: 'Это сделано в другой вкладке браузера.' },
  replacedInOtherTab: { title: 'Вошёл другой пользователь', message: 'Это сделано в другой вкладке браузера.' },
};

let isTold = false;

/** Who didn't press "Выход" himself reads why his cabinet has gone, with all that he was writing. */
export const tellOfSignOut = (reason: keyof typeof texts) => {
  isTold = true;
  showToastAfterSignOut({ type: 'warning', key: KEY, ...texts[reason] });
};

export const takeBackSignOutNotice = () => {
  if (isTold) deleteToast(KEY);
  isTold = false;
};
