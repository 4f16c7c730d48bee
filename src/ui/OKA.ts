import { AvatarGroup } from './AvatarGroup';
import { ButtonSticky } from './ButtonSticky';
import { CommonUser } from './CommonUser';
import { IconLabel } from './IconLabel';
import { ImageAvatar } from './ImageAvatar';
import { ImageBasic } from './ImageBasic';
import { ImageDot } from './ImageDot';
import { ImageIcon } from './ImageIcon';
import { ImageLabel } from './ImageLabel';
import { ImageListItem } from './ImageListItem';
import { ImageMask } from './ImageMask';
import { ImageSvg } from './ImageSvg';
import { InputBool } from './InputBool';
import { InputLine } from './InputLine';
import { LayoutBlur } from './LayoutBlur';
import { LayoutBox } from './LayoutBox';
import { LayoutFlex } from './LayoutFlex';
import { LayoutLine } from './LayoutLine';
import { LayoutList } from './LayoutList';
import { LayoutLoading } from './LayoutLoading';
import { LayoutPage } from './LayoutPage';
import { LayoutScreen } from './LayoutScreen';
import { LayoutScroll } from './LayoutScroll';
import { LayoutSectionList } from './LayoutSectionList';
import { LayoutView } from './LayoutView';
import { ListEmpty } from './ListEmpty';
import { NavTop } from './NavTop';
import { OKAButton } from './OKAButton';
import { OKASheet } from './OKASheet';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import { PaperScrollGradient } from './PaperScrollGradient';
import { PillIconLabel } from './PillIconLabel';
import { SearchInput } from './SearchInput';
import { SegControl } from './SegControl';
import { SortControl } from './SortControl';
import { TitleBody } from './TitleBody';
import { TitleInput } from './TitleInput';
import { UserName } from './UserName';

/** The short names under which screens take the kit's components. */
export const OKA = {
  Avatar: ImageAvatar,
  AvatarGroup,
  Blur: LayoutBlur,
  Bool: InputBool,
  Box: LayoutBox,
  Button: OKAButton,
  ButtonSticky,
  Dot: ImageDot,
  Flex: LayoutFlex,
  GradientPaper: PaperScrollGradient,
  Icon: ImageIcon,
  IconLabel,
  Image: ImageBasic,
  ImageLabel,
  ImageListItem,
  ImageMask,
  Line: LayoutLine,
  List: LayoutList,
  ListEmpty,
  Loading: LayoutLoading,
  NavTop,
  Page: LayoutPage,
  PillIconLabel,
  Screen: LayoutScreen,
  Scroll: LayoutScroll,
  SearchInput,
  SectionList: LayoutSectionList,
  SegControl,
  Sheet: OKASheet,
  SortControl,
  Space: OKASpacer,
  Svg: ImageSvg,
  Text: OKAText,
  Textfield: InputLine,
  TitleBody,
  TitleInput,
  User: CommonUser,
  UserName,
  View: LayoutView,
};
