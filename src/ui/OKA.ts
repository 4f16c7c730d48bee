import { ButtonSticky } from '@/ui/controls/ButtonSticky';
import { SegControl } from '@/ui/controls/SegControl';
import { SortControl } from '@/ui/controls/SortControl';
import { InputBool } from '@/ui/fields/InputBool';
import { InputLine } from '@/ui/fields/InputLine';
import { SearchInput } from '@/ui/fields/SearchInput';
import { TitleInput } from '@/ui/fields/TitleInput';
import { LayoutBlur } from '@/ui/layout/LayoutBlur';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutLine } from '@/ui/layout/LayoutLine';
import { LayoutLoading } from '@/ui/layout/LayoutLoading';
import { LayoutPage } from '@/ui/layout/LayoutPage';
import { LayoutScreen } from '@/ui/layout/LayoutScreen';
import { LayoutScroll } from '@/ui/layout/LayoutScroll';
import { LayoutView } from '@/ui/layout/LayoutView';
import { NavTop } from '@/ui/layout/NavTop';
import { ImageListItem } from '@/ui/lists/ImageListItem';
import { LayoutList } from '@/ui/lists/LayoutList';
import { LayoutSectionList } from '@/ui/lists/LayoutSectionList';
import { ListEmpty } from '@/ui/lists/ListEmpty';
import { AvatarGroup } from '@/ui/people/AvatarGroup';
import { CommonUser } from '@/ui/people/CommonUser';
import { UserName } from '@/ui/people/UserName';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageDot } from '@/ui/pictures/ImageDot';
import { ImageIcon } from '@/ui/pictures/ImageIcon';
import { ImageLabel } from '@/ui/pictures/ImageLabel';
import { ImageMask } from '@/ui/pictures/ImageMask';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { PaperScrollGradient } from '@/ui/pictures/PaperScrollGradient';
import { IconLabel } from '@/ui/texts/IconLabel';
import { PillIconLabel } from '@/ui/texts/PillIconLabel';
import { TitleBody } from '@/ui/texts/TitleBody';
import { OKAButton } from './OKAButton';
import { OKASheet } from './OKASheet';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';

/** The short names under which screens use the kit's components. */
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
