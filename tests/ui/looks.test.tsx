import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { ImageBasic } from '@/ui/pictures/ImageBasic';

const textStyle = () => StyleSheet.flatten(screen.getByText('Hello').props.style);

const rootStyle = (): ViewStyle => StyleSheet.flatten(screen.root.props.style);

describe('text', () => {
  it.each([
    [
      'a colour wins over white',
      <OKA.Text.H1 key="" white color="Ocean">
        Hello
      </OKA.Text.H1>,
      { color: Colors.Ocean },
    ],
    [
      'white is paper',
      <OKA.Text.H1 key="" white>
        Hello
      </OKA.Text.H1>,
      { color: Colors.Paper },
    ],
    [
      'an overline is in capitals',
      <OKA.Text.Overline key="">Hello</OKA.Text.Overline>,
      { textTransform: 'uppercase', marginTop: 3 },
    ],
    [
      'Body1 in another size',
      <OKA.Text.Body1 key="" size="H2">
        Hello
      </OKA.Text.Body1>,
      { fontFamily: 'GoodSans-Bold' },
    ],
    [
      'disabled',
      <OKA.Text.Body1 key="" isDisabled>
        Hello
      </OKA.Text.Body1>,
      { opacity: 0.3 },
    ],
    [
      'disabled and pressable',
      <OKA.Text.Body1 key="" isDisabled onPress={jest.fn()}>
        Hello
      </OKA.Text.Body1>,
      { opacity: 0.4 },
    ],
    [
      'disabled and pressable with a style',
      <OKA.Text.Body1 key="" isDisabled onPress={jest.fn()} style={{ margin: 1 }}>
        Hello
      </OKA.Text.Body1>,
      { opacity: 0.3, margin: 1 },
    ],
  ])('%s', (_, text, expected) => {
    render(text);
    expect(textStyle()).toMatchObject(expected);
  });

  it('keeps the letter case of an overline that has a style', () => {
    render(<OKA.Text.Overline style={{ paddingLeft: 4 }}>Hello</OKA.Text.Overline>);
    expect(textStyle().textTransform).toBeUndefined();
  });
});

describe('the padding of a box: top, right, bottom, left', () => {
  const { M, S, XS, L } = Space;
  it.each([
    [{}, [M, M, M, M]],
    [{ paddingH: 'M' }, [0, M, 0, M]],
    [{ paddingV: 'S', padding: 'XS' }, [S, 0, S, 0]],
    [{ paddingV: 'S', paddingH: 'S' }, [0, 0, 0, 0]],
    [{ paddingV: 'S', paddingLeft: 'L' }, [S, 0, S, L]],
    [{ padding: 'XS', paddingBottom: 'None' }, [XS, XS, 0, XS]],
  ] as const)('%j', (paddings, expected) => {
    render(<OKA.Box {...paddings} />);
    const { paddingTop, paddingRight, paddingBottom, paddingLeft } = rootStyle();
    expect([paddingTop, paddingRight, paddingBottom, paddingLeft]).toEqual(expected);
  });
});

describe('a round icon picture 40 points wide', () => {
  it.each([
    ['pressable and large', { isLarge: true, onPress: jest.fn() }, { width: 28, height: 30, margin: 12 }],
    ['large', { isLarge: true }, { width: 28, height: 28, margin: 12 }],
    ['small', { isSmall: true }, { width: 38, height: 38, margin: 2 }],
    ['in percent', { width: '50%' as const }, { width: '50%', height: 32, margin: 8 }],
  ])('%s', (_, props, expected) => {
    render(<ImageBasic circle isIcon asset={{ uri: 'a' }} width={40} height={40} {...props} />);
    const picture = screen.UNSAFE_root.findAll(({ props: { contentFit } }) => Boolean(contentFit))[0];
    expect(StyleSheet.flatten(picture?.props.style)).toMatchObject(expected);
  });
});

it('shows a placeholder for a user without a picture, which leaves presses to its row', () => {
  const onPress = jest.fn();
  const { rerender } = render(<OKA.Avatar uri="loading" width={40} />);
  expect(screen.getByLabelText('Profile picture')).toBeDisabled();
  rerender(<OKA.Avatar uri="" width={40} onPress={onPress} />);
  expect(screen.getByLabelText('Profile picture')).toBeEnabled();
});
