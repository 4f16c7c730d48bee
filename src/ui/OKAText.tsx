import type { FontType } from '@/theme/Font';
import { TextBody, type TextBodyProps } from '@/ui/texts/TextBody';

const overlineStyle = { textTransform: 'uppercase', marginTop: 3 } as const;

/** Props passed by the caller override those of the variant. */
export const OKAText = {
  H0: (props: TextBodyProps) => <TextBody fontType="H0" {...props} />,
  H1: (props: TextBodyProps) => <TextBody fontType="H1" {...props} />,
  H2: (props: TextBodyProps) => <TextBody fontType="H2" {...props} />,
  H3: (props: TextBodyProps) => <TextBody fontType="H3" {...props} />,
  H4: (props: TextBodyProps) => <TextBody fontType="H4" {...props} />,
  H5: (props: TextBodyProps) => <TextBody fontType="H5" {...props} />,
  H6: (props: TextBodyProps) => <TextBody fontType="H6" {...props} />,
  Body1: ({ size = 'Body1', ...props }: TextBodyProps & { size?: FontType }) => (
    <TextBody fontType={size} {...props} />
  ),
  Body2: (props: TextBodyProps) => <TextBody fontType="Body2" {...props} />,
  Desc1: (props: TextBodyProps) => <TextBody fontType="Desc1" {...props} />,
  Desc2: (props: TextBodyProps) => <TextBody fontType="Desc2" {...props} />,
  Desc3: (props: TextBodyProps) => <TextBody fontType="Desc3" {...props} />,
  Button1: (props: TextBodyProps) => <TextBody fontType="Button1" {...props} />,
  Button2: (props: TextBodyProps) => <TextBody fontType="Button2" {...props} />,
  Button3: (props: TextBodyProps) => <TextBody fontType="Button3" {...props} />,
  /** In capitals, unless the caller passes a style. */
  Overline: ({ style = overlineStyle, ...props }: TextBodyProps) => (
    <TextBody fontType="Overline" style={style} {...props} />
  ),
};
