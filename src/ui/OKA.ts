import { ImageBasic } from './ImageBasic';
import { ImageIcon } from './ImageIcon';
import { ImageSvg } from './ImageSvg';
import { LayoutBlur } from './LayoutBlur';
import { LayoutBox } from './LayoutBox';
import { LayoutFlex } from './LayoutFlex';
import { LayoutLine } from './LayoutLine';
import { LayoutPage } from './LayoutPage';
import { LayoutScreen } from './LayoutScreen';
import { LayoutScroll } from './LayoutScroll';
import { LayoutView } from './LayoutView';
import { OKAButton } from './OKAButton';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import { PaperScrollGradient } from './PaperScrollGradient';

/** The short names under which screens take the kit's components. */
export const OKA = {
  Blur: LayoutBlur,
  Box: LayoutBox,
  Button: OKAButton,
  Flex: LayoutFlex,
  GradientPaper: PaperScrollGradient,
  Icon: ImageIcon,
  Image: ImageBasic,
  Line: LayoutLine,
  Page: LayoutPage,
  Screen: LayoutScreen,
  Scroll: LayoutScroll,
  Space: OKASpacer,
  Svg: ImageSvg,
  Text: OKAText,
  View: LayoutView,
};
