/*
 * Maps each button type to its text, background and border colours and to the texture drawn over
 * it.
 */
import { Colors } from './Colors';

export type ButtonPalette = {
  readonly Text: string;
  readonly Background: string;
  readonly Border: string;
  /** Paper texture drawn over the background. */
  readonly Texture: 'Primary' | 'PrimaryDark';
};

export type ButtonType =
  'Primary' | 'PrimaryDark' | 'Secondary' | 'SecondaryDark' | 'Tertiary' | 'TertiaryDark';

/**
 * The key type makes a new button type fail to compile until it has a palette here. Secondary
 * types are transparent, so their text has to stand out from the page behind. The texture need not
 * share the type's name: Secondary uses PrimaryDark, SecondaryDark uses Primary.
 */
export const Button: Readonly<Record<ButtonType, ButtonPalette>> = {
  Primary: {
    Text: Colors.White,
    Background: Colors.Carbon,
    Border: Colors.Carbon,
    Texture: 'Primary',
  },
  PrimaryDark: {
    Text: Colors.Carbon,
    Background: Colors.White,
    Border: Colors.White,
    Texture: 'PrimaryDark',
  },
  Secondary: {
    Text: Colors.Carbon,
    Background: Colors.Transparent,
    Border: Colors.Carbon,
    Texture: 'PrimaryDark',
  },
  SecondaryDark: {
    Text: Colors.White,
    Background: Colors.Transparent,
    Border: Colors.Paper,
    Texture: 'Primary',
  },
  Tertiary: {
    Text: Colors.Carbon,
    Background: Colors.Paper,
    Border: Colors.Paper,
    Texture: 'PrimaryDark',
  },
  TertiaryDark: {
    Text: Colors.Paper,
    Background: Colors.Carbon,
    Border: Colors.Carbon,
    Texture: 'PrimaryDark',
  },
};
