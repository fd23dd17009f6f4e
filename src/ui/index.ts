export { Autocomplete } from './Autocomplete';
export { Badge, BadgeWithIcon, Tag } from './Badge';
export { BidirectionalList } from './BidirectionalList';
export { Box, type BoxProps } from './Box';
export { Button, LightButtonWithIcon } from './Button';
export { Checkbox, CheckboxButton, Radio, Switch } from './Choice';
export { Collapsible, CollapsibleHeader, type CollapsibleListHandle, CollapsibleListScrollView } from './Collapsible';
export { DateTimePicker, DateTimePickerDisplayType } from './DateTimePicker';
export { Dropdown } from './Dropdown';
export { EmptyView } from './EmptyView';
export { Fab, FabIcon, FabMenu, scrollsUnderFab } from './Fab';
export { FormFieldInvalidMessage, FormFieldUnderlay, Label } from './FormField';
export { moveFocus, useArrival } from './focus';
export { Card, Gradient } from './Gradient';
export { Icon } from './Icon';
export { BaseTextInput, Input, NumberInput } from './Input';
export type { SubmitSearch } from './Input/useSearchSubmit';
export { ListWithTextInput } from './ListWithTextInput';
export {
  Cell,
  FormScrollView,
  GestureRoot,
  Inert,
  PageContainer,
  Panel,
  Row,
  ShowView,
  useNearView,
  usePressOutside,
  useScrollToView,
  useShownView,
} from './layout';
export { KeyboardAvoidingView, Modal, ModalBody } from './Modal';
export { MonthCalendar } from './MonthCalendar';
export { AnimatedView, usePresence } from './motion';
export { Notice, NoticeDanger, NoticeInfo, NoticeSuccess, NoticeWarning } from './Notice';
export { OTPInput } from './OTPInput';
export {
  PhoneInput,
  type PhoneInputValue,
  stringToPhoneInputValue,
  toInternationalPhone,
  usePhoneRules,
} from './PhoneInput';
export { Error, Progress, Result, ResultHeader, ResultMessage, Success } from './Result';
export { RichText } from './RichText';
export { MediaQueryContext, MediaQueryContextProvider, type StyleSets, useMediaQuery } from './responsive';
export { MultiSelect, MultiSelectList, Select, SelectList } from './Select';
export { Slider } from './Slider';
export { Spinner } from './Spinner';
export { Swiper, type SwiperHandle } from './Swiper';
export { ignoreSecondPress } from './secondPress';
export { Text } from './Text';
export { notSelectable, Touchable } from './Touchable';
