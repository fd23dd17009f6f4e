export type AnalyticsProfile = {
  id: number;
  /** 0 for a person without an area. */
  areaId: number;
  isTeacher: boolean;
  isClient: boolean;
  /** Of the app, its build and the server's interface. */
  version: string;
};
