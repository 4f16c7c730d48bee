import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PopoverParams } from '@/base/navigation/DialogParams';
import type { RootParams } from '@/base/navigation/RootParams';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { TextBody } from '@/ui/texts/TextBody';
import { useDialogScreen } from './dialogHooks';
import { PopoverWrapper } from './PopoverWrapper';

export function PopoverScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'Popover'>>();
  const { title, body, buttons, assetUrl, assetSize, isDark, alignContent, isDisableSwipe } = params;
  const { isVisible, close } = useDialogScreen(params.dialogKey);

  return (
    <PopoverWrapper
      visible={isVisible}
      onBack={() => close()}
      isDark={isDark}
      alignContent={alignContent}
      isDisableSwipe={isDisableSwipe}
      label={typeof title?.children === 'string' ? title.children : undefined}
    >
      <OKASpacer.XXS />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={[styles.content, alignContent === 'left' && styles.left]}
      >
        {assetUrl && (
          <ImageBasic
            asset={{ uri: assetUrl }}
            width={assetSize?.width ?? Width.ImageXXXL}
            height={assetSize?.height ?? Width.ImageXXXL}
          />
        )}
        <TextBody fontType="H2" {...title} white={isDark} center={alignContent === 'center'} />
        {body && <Body body={body} isDark={isDark} isCentered={alignContent !== 'left'} />}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map(({ text, type = 'primary' }, index) => {
          const button = { isDark, children: text, onPress: () => close(index) };
          return type === 'primary' ? (
            <OKAButton.Primary key={text} {...button} />
          ) : (
            <OKAButton.Secondary key={text} isError={type === 'error'} {...button} />
          );
        })}
      </View>
    </PopoverWrapper>
  );
}

interface BodyProps {
  body: NonNullable<PopoverParams['body']>;
  isDark?: boolean;
  isCentered: boolean;
}

function Body({ body: { children = '', color, style }, isDark, isCentered }: BodyProps) {
  const runs = children.split('**').map((text, index) => ({ text, isBold: index % 2 === 1, key: index }));
  return (
    <OKAText.Desc1 center={isCentered}>
      {runs.map(({ text, isBold, key }) => (
        <OKAText.Body2
          key={key}
          bold={isBold}
          color={color ?? (isDark ? 'Gravity' : undefined)}
          style={style}
        >
          {text}
        </OKAText.Body2>
      ))}
    </OKAText.Desc1>
  );
}

const styles = StyleSheet.create({
  /** Long or enlarged text scrolls, so that the buttons stay within reach. */
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: Space.M },
  left: { alignItems: 'flex-start' },
  buttons: { alignSelf: 'stretch', alignItems: 'center', gap: Space.S, marginTop: Space.L },
});
