import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { Colors } from '@/theme/Colors';
import { KIT_SECTIONS } from '@/ui/kit/KIT_SECTIONS';

const LEAST_RATIO = 4.5;

function getLuminance(color: string): number {
  const [red, green, blue] = [1, 3, 5].map((start) => {
    const part = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function getRatio(...colors: [string, string]): number {
  const [dark, light] = colors.map(getLuminance).sort((a, b) => a - b) as [number, number];
  return (light + 0.05) / (dark + 0.05);
}

interface Look {
  color: string;
  ground: string;
}

const isOpaque = (color: unknown): color is string => typeof color === 'string' && /^#\w{6}$/.test(color);

/** All texts with their colour and the nearest background behind them, except for emoji and what is disabled. */
function readTexts(node: ReactTestRendererJSON | string, around: Look): (Look & { text: string })[] {
  if (typeof node === 'string')
    return /^\p{Extended_Pictographic}/u.test(node) ? [] : [{ ...around, text: node }];
  const { backgroundColor, color, opacity = 1 } = StyleSheet.flatten(node.props.style) ?? {};
  if (opacity < 1) return [];
  const look = {
    color: isOpaque(color) ? color : around.color,
    ground: isOpaque(backgroundColor) ? backgroundColor : around.ground,
  };
  const { placeholder: text, placeholderTextColor } = node.props;
  const placeholder = placeholderTextColor ? [{ ...look, color: placeholderTextColor, text }] : [];
  return [...placeholder, ...(node.children ?? []).flatMap((child) => readTexts(child, look))];
}

describe.each(Object.entries(KIT_SECTIONS))('the kit’s %s', (_, Section) => {
  test.each([
    ['light', Colors.White, false],
    ['dark', Colors.Cosmic, true],
  ])('can be read on a %s page', (_name, ground, isDark) => {
    render(
      <NavigationContainer>
        <View>
          <Section isDark={isDark} />
        </View>
      </NavigationContainer>,
    );
    const faint = readTexts(screen.toJSON() as ReactTestRendererJSON, { color: Colors.Black, ground })
      .map((look) => ({ ...look, ratio: getRatio(look.color, look.ground) }))
      .filter(({ ratio }) => ratio < LEAST_RATIO)
      .map(({ text, color, ground, ratio }) => `"${text}", ${color} on ${ground}: ${ratio.toFixed(2)}`);
    expect([...new Set(faint)]).toEqual([]);
  });
});
