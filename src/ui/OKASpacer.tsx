import { LayoutSpacer, type LayoutSpacerProps } from '@/ui/layout/LayoutSpacer';

export const OKASpacer = {
  None: (props: LayoutSpacerProps) => <LayoutSpacer size="None" {...props} />,
  XXXS: (props: LayoutSpacerProps) => <LayoutSpacer size="XXXS" {...props} />,
  XXS: (props: LayoutSpacerProps) => <LayoutSpacer size="XXS" {...props} />,
  XS: (props: LayoutSpacerProps) => <LayoutSpacer size="XS" {...props} />,
  S: (props: LayoutSpacerProps) => <LayoutSpacer size="S" {...props} />,
  M: (props: LayoutSpacerProps) => <LayoutSpacer size="M" {...props} />,
  L: (props: LayoutSpacerProps) => <LayoutSpacer size="L" {...props} />,
  LL: (props: LayoutSpacerProps) => <LayoutSpacer size="LL" {...props} />,
  XL: (props: LayoutSpacerProps) => <LayoutSpacer size="XL" {...props} />,
  XXL: (props: LayoutSpacerProps) => <LayoutSpacer size="XXL" {...props} />,
  XXXL: (props: LayoutSpacerProps) => <LayoutSpacer size="XXXL" {...props} />,
  XXXXL: (props: LayoutSpacerProps) => <LayoutSpacer size="XXXXL" {...props} />,
  XXXXXL: (props: LayoutSpacerProps) => <LayoutSpacer size="XXXXXL" {...props} />,
};
