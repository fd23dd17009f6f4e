// When teachers are too few to choose from. No screen uses this yet.

const FEW_TEACHERS = 10;

export const isAvailableNumberOfTeachersLessThenMinimum = (numberOfTeachers: number) =>
  numberOfTeachers <= FEW_TEACHERS;
