import type { ReactNode } from 'react';
import { useSelector } from '../../../app/store';
import {
  selectGoalAchievement,
  selectTeacherCommunicationSkills,
  selectTeacherPunctuality,
  selectTeacherSkills,
} from '../../../features/clientLessons/clientReview';
import { Checkbox, FormFieldInvalidMessage } from '../../../ui';
import { TouchableStars } from './TouchableStars';
import { Heading, Paragraph } from './texts';

type CriterionProps = {
  heading: string;
  question: string;
  grade: number;
  onChange: (grade: number) => void;
  invalidMessage: string;
  children?: ReactNode;
};

const Criterion = ({ heading, question, grade, onChange, invalidMessage, children }: CriterionProps) => (
  <>
    <Heading>{heading}</Heading>
    <Paragraph>{question}</Paragraph>
    <TouchableStars label={heading} value={grade} onChange={onChange} />
    {children}
    <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
  </>
);

export const TeacherCommunicationSkillsSelector = () => {
  const selected = useSelector(selectTeacherCommunicationSkills);
  return (
    <Criterion
      heading="Уровень знаний репетитора"
      question="Всегда ли репетитор мог ответить на ваши вопросы? Допускал ли репетитор ошибки?"
      grade={selected.teacherCommunicationSkills}
      onChange={selected.setTeacherCommunicationSkills}
      invalidMessage={selected.teacherCommunicationSkillsInvalidMessage}
    />
  );
};

export const TeacherPunctualitySelector = () => {
  const selected = useSelector(selectTeacherPunctuality);
  return (
    <Criterion
      heading="Пунктуальность, обязательность"
      question="Всегда ли занятия проходили вовремя, без переносов и отмен?"
      grade={selected.teacherPunctuality}
      onChange={selected.setTeacherPunctuality}
      invalidMessage={selected.teacherPunctualityInvalidMessage}
    />
  );
};

export const TeachingSkillsSelector = () => {
  const selected = useSelector(selectTeacherSkills);
  return (
    <Criterion
      heading="Методика занятий"
      question="Включались ли в занятия повторения пройденного материала? Был ли репетитор подготовлен к каждому занятию?"
      grade={selected.teachingSkills}
      onChange={selected.setTeacherSkills}
      invalidMessage={selected.teachingSkillsInvalidMessage}
    />
  );
};

export const GoalAchievementSelector = () => {
  const selected = useSelector(selectGoalAchievement);
  return (
    <Criterion
      heading="Достижение цели занятий"
      question="Удалось ли достичь поставленной цели занятий? Довольны ли вы результатом?"
      grade={selected.goalAchievement}
      onChange={selected.setGoalAchievement}
      invalidMessage={selected.goalAchievementInvalidMessage}
    >
      <Checkbox
        checked={selected.doNotValidateGoalAchievement}
        onPress={selected.toggleDoNotValidateGoalAchievement}
        style={{ alignSelf: 'flex-start', marginTop: 10 }}
        textStyle={{ flex: undefined }}
      >
        Пока не могу оценить
      </Checkbox>
    </Criterion>
  );
};
