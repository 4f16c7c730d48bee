import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { SheetBaseGradient } from '@/ui/sheets/SheetBaseGradient';
import type { StudioForm } from './useStudioForm';

interface Props {
  children: ReactNode;
  /** Absent on the first step. */
  onBack?: () => void;
  nextText?: string;
  canGoOn?: boolean;
  onNext: () => void;
}

export const PerformanceStep = ({ children, onBack, nextText = 'Next', canGoOn = true, onNext }: Props) => (
  <KeyboardPage>
    <View style={styles.page}>{children}</View>
    <View style={styles.foot}>
      <SheetBaseGradient isSpace />
      {onBack && (
        <View style={styles.button}>
          <OKA.Button.Secondary isDark onPress={onBack} buttonStyle={styles.narrow}>
            Back
          </OKA.Button.Secondary>
        </View>
      )}
      <View style={styles.button}>
        <OKA.Button.Primary isDark disabled={!canGoOn} onPress={onNext} buttonStyle={styles.narrow}>
          {nextText}
        </OKA.Button.Primary>
      </View>
    </View>
  </KeyboardPage>
);

/** Space below the last row, so that it can be scrolled out of the fade above the buttons. */
export const ABOVE_FADE = 2 * Space.XXXL;

export interface PerformanceTabProps {
  form: StudioForm;
  onNext: () => void;
  onBack: () => void;
  onNavToTab: (step: number) => void;
  onOpenSongSheet: () => void;
  /** Kept while the player switches between steps. */
  friendSearch: string;
  onSearchFriends: (text: string) => void;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingTop: Space.XS,
    paddingBottom: Space.M,
  },
  button: { flex: 1 },
  narrow: { minWidth: 0, paddingHorizontal: Space.S },
});
