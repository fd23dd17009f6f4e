// When teachers are too few to choose from.

const FEW_TEACHERS = 10;

export const isAvailableNumberOfTeachersLessThenMinimum = (numberOfTeachers: number) =>
  numberOfTeachers <= FEW_TEACHERS;
