/** A whole or a short grade as it is, another with one decimal: 4, 4.5, 4.3. */
export const getGradeText = (grade: number) =>
  String(grade).length > 3 ? (Math.round(grade * 10) / 10).toFixed(1) : String(grade);
