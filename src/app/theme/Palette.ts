/** A colour of the theme at an opacity from 0 to 1. */
type Shade = (opacity?: number) => string;

const shade =
  (red: number, green: number, blue: number): Shade =>
  (opacity = 1) =>
    `rgba(${red},${green},${blue},${opacity})`;

export const Palette = {
  White: shade(255, 255, 255),
  Black: shade(0, 0, 0),
  Gray240: shade(237, 237, 237),
  Gray210: shade(210, 210, 210),
  Gray180: shade(180, 180, 180),
  Gray150: shade(150, 150, 150),
  Gray120: shade(120, 120, 120),
  Gray90: shade(90, 90, 90),
  Primary: shade(14, 148, 140),
  PrimaryLight: shade(85, 197, 188),
  PrimaryDark: shade(0, 101, 95),
  Secondary: shade(75, 97, 126),
  SecondaryLight: shade(121, 142, 173),
  SecondaryDark: shade(31, 55, 82),
  Info: shade(70, 140, 170),
  InfoLight: shade(190, 225, 245),
  InfoDark: shade(2, 136, 209),
  Success: shade(90, 170, 95),
  SuccessLight: shade(190, 245, 195),
  SuccessDark: shade(56, 142, 60),
  Warning: shade(255, 167, 38),
  WarningLight: shade(235, 200, 175),
  WarningDark: shade(246, 160, 0),
  Danger: shade(244, 67, 54),
  DangerLight: shade(229, 115, 115),
  DangerDark: shade(211, 47, 47),
  PrimaryTextColor: shade(40, 40, 40),
  SecondaryTextColor: shade(120, 120, 120),
  InputTextColor: shade(40, 40, 40),
  Lime: shade(170, 255, 0),
  ModalOverlay: 'rgba(0,0,0,0.5)',
  Placeholder: 'rgba(175,175,175,1)',
} as const;
