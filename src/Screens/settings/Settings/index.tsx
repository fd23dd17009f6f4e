import { type ComponentType, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { type CollapsibleListHandle, CollapsibleListScrollView } from '../../../ui';
import { AccountSettings } from '../AccountSettings';
import { LoadedSettings } from '../LoadedSettings';
import { BankCardSettings } from './BankCardSettings';
import { DeleteAccount } from './DeleteAccount';
import { MessagesSettings } from './MessagesSettings';
import { ProfileSettings } from './ProfileSettings';
import { Section } from './Section';

declare module '../../../app/navigation' {
  interface RouteParams {
    /** The section to open. */
    SettingsForTeacher: { chapter?: Chapter };
  }
}

type Chapter = 'account' | 'profile' | 'messages' | 'bankcard' | 'deleteaccount';

const sections: { chapter: Chapter; title: string; subtitle: string; BodyComponent: ComponentType }[] = [
  {
    chapter: 'account',
    title: 'Настройки аккаунта',
    subtitle: 'номер телефона, e-mail, пароль',
    BodyComponent: AccountSettings,
  },
  {
    chapter: 'profile',
    title: 'Настройки анкеты',
    subtitle: 'видимость анкеты, нужны ли ученики',
    BodyComponent: ProfileSettings,
  },
  {
    chapter: 'messages',
    title: 'Настройки уведомлений',
    subtitle: 'тип, цель и время уведомлений',
    BodyComponent: MessagesSettings,
  },
  {
    chapter: 'bankcard',
    title: 'Банковская карта',
    subtitle: 'для получения оплат от учеников',
    BodyComponent: BankCardSettings,
  },
  {
    chapter: 'deleteaccount',
    title: 'Удаление аккаунта',
    subtitle: 'удаление аккаунта и анкеты с сайта',
    BodyComponent: DeleteAccount,
  },
];

/** The teacher's settings, in sections of which an address can name one. */
const Settings = () => {
  const opened = useParams<Screens.SettingsForTeacher>().chapter;
  const cardSavingIsAvailable = useSelector(({ session }) => session.userPerks.cardSavingIsAvailable);
  const list = useRef<CollapsibleListHandle>(null);
  return (
    <LoadedSettings>
      <CollapsibleListScrollView ref={list} contentContainerStyle={styles.page}>
        {sections
          .filter(({ chapter }) => chapter !== 'bankcard' || cardSavingIsAvailable)
          .map(({ chapter, ...section }) => (
            <Section
              {...section}
              key={chapter}
              expanded={chapter === opened}
              onExpand={(view) => list.current?.scrollToProperPosition(view)}
            />
          ))}
      </CollapsibleListScrollView>
    </LoadedSettings>
  );
};

export default Settings;

const styles = StyleSheet.create({ page: { paddingBottom: 40 } });
