/** On phones the animation engine itself follows the system's setting. */
export const motionIsReduced = () => false;
