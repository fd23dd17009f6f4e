import { mdiCheckDecagram, mdiClock, mdiCloseCircle } from '@mdi/js';
import { Palette } from '../../../app/theme';
import { DocumentVerificationStatus } from '../../../enums';

const { Approved, Declined, InProcess } = DocumentVerificationStatus;

type Look = { subtitle: string; icon: string | null; textColor: string; iconColor: string };

/** How the state of a document reads in a list. One that waits to be sent has no sign of its own. */
export const getStatusSubtitleColorAndIcon = (status: DocumentVerificationStatus): Look => {
  const primary = Palette.Primary();
  const secondary = Palette.SecondaryTextColor();
  const danger = Palette.Danger();
  switch (status) {
    case InProcess:
      return { subtitle: 'запрос обрабатывается', icon: mdiClock, textColor: secondary, iconColor: primary };
    case Approved:
      return { subtitle: 'верифицировано', icon: mdiCheckDecagram, textColor: primary, iconColor: primary };
    case Declined:
      return { subtitle: 'отклонено', icon: mdiCloseCircle, textColor: danger, iconColor: danger };
    default:
      return { subtitle: 'не верифицировано', icon: null, textColor: secondary, iconColor: primary };
  }
};

/** One state for all diplomas: a declined one wins, then the first that isn't approved. */
export const getEducationsStatus = (educations: readonly { verificationState: DocumentVerificationStatus }[]) => {
  const states = educations.map(({ verificationState }) => verificationState);
  return states.find((state) => state === Declined) ?? states.find((state) => state !== Approved) ?? Approved;
};
