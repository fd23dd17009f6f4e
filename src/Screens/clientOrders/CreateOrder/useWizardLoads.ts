import { useEffect, useState } from 'react';
import { useOpening } from '../../../app/navigation';
import { type Slices, useSelector } from '../../../app/store';
import { useAnswerLoads } from './useAnswerLoads';
import { useTeacherLoads } from './useTeacherLoads';

const selectUser = ({ session }: Slices) => {
  const { token, userInfo, phone, phoneVerificationHash } = session.state;
  return {
    userLoggedIn: !!token,
    phoneNumber: userInfo?.phoneNumber || phone || undefined,
    phoneVerificationHash,
    contactName: userInfo?.firstName,
  };
};

/** Starts the wizard for whoever opens it, and keeps loaded what its steps and its catalogue offer. */
export const useWizardLoads = () => {
  // Whoever signs in at the last step goes on with the wizard that he began as a guest.
  const [user] = useState(useSelector(selectUser));
  const { orderControls } = useSelector(({ createOrder }) => createOrder);
  const opening = useOpening();
  useEffect(() => orderControls.initialize(user, opening), [orderControls, user, opening]);
  useAnswerLoads();
  useTeacherLoads();
};
