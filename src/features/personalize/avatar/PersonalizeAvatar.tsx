/*
 * Edits the user's avatar beside a live preview, and leads users without one of their own through
 * a start panel, the editor and a closing panel. The user's record fills `edits` once, choices are
 * merged into them, and both the preview and the saved fields are computed from the result. Saving
 * takes one of two paths: a later edit closes the page before writing, whereas a first avatar
 * waits for the write and then earns the item that marks it as made.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closePage, removeRoute, routeKeyOf } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import { track } from '@/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { FTE_AVATAR } from '@/features/personalize/public/FTE_AVATAR';
import { StudioScenePerson } from '@/features/personalize/public/StudioScenePerson';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Colors } from '@/theme/Colors';
import { IMG_AVATAR_CUSTOMIZATION } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { AvatarCategory, type SectionId } from './AvatarCategory';
import { AvatarSections } from './AvatarSections';
import { type AvatarEdits, startEdits, toConfiguration, toVector } from './avatarEdits';

/**
 * Four fifths of the screen's width, which leaves the rest for the column of tabs: 390 gives 312.
 */
const PREVIEW = Math.round((DIM_WIDTH * 4) / 5);

/**
 * The section each category opens with until the user picks another one in it.
 */
const FIRST_SECTIONS: Record<AvatarCategory, SectionId> = {
  Outfit: 'outfit',
  Body: 'body',
  Accessories: 'accessories',
};

export function PersonalizeAvatar() {
  const { vectorAvatar, avatarConfiguration, studioMedia } = useMe().me;
  const { onUpdateAtOnce, onUpdateFields } = useUserUpdate();
  const { onShowError } = useToasts();
  const first = useFTEAvatarUpdate();
  // The initialiser runs on the first render only, so `opened` stays the same baseline for the
  // change check even if the user's record is updated while the page is open.
  const [opened] = useState(() => startEdits(vectorAvatar, avatarConfiguration));
  const [edits, setEdits] = useState(opened);
  // A first avatar begins with the body, later edits with the clothes.
  const [category, setCategory] = useState<AvatarCategory>(first.isFTEAvatar ? 'Body' : 'Outfit');
  const [lastSections, setLastSections] = useState(FIRST_SECTIONS);

  // Users without any studio media get 'music' as the default.
  const vector = toVector(edits, vectorAvatar, studioMedia[0] ?? 'music');
  const configuration = toConfiguration(edits);
  // Compares by content, so going back to the original choices makes Save inactive again. The text
  // depends on key order, which holds because merging changes leaves existing keys in their place.
  const hasChanged = JSON.stringify(edits) !== JSON.stringify(opened);
  // A panel brings its own button, so the header then has neither Save nor cancel. In the editor
  // of a first avatar, cancel is there but does nothing.
  const hasPanel = first.showFTEStart || first.showFTEComplete;

  // Merges into the latest state rather than the rendered one, so two changes in a row don't undo
  // each other.
  const change = (changes: Partial<AvatarEdits>) => setEdits((before) => ({ ...before, ...changes }));
  // Remembers the section per category: a user who leaves `hair` for the outfits finds `hair` open
  // again on returning to the body.
  const chooseSection = (id: SectionId, event: string) => {
    track(event);
    setLastSections((before) => ({ ...before, [category]: id }));
  };

  const save = async () => {
    const fields = { vectorAvatar: vector, avatarConfiguration: configuration };
    // The page closes without waiting for the write, so a failure is reported when the user is
    // already elsewhere.
    if (!first.isFTEAvatar) {
      closePage();
      if ((await onUpdateAtOnce(fields)) === 'failed') onShowError('Unable to save your avatar');
      return;
    }
    // The order matters: the item is earned only once the avatar is stored. If either write fails,
    // the closing panel doesn't appear and the editor stays open with Save active, so the user can
    // try again.
    if ((await onUpdateFields(fields)) === 'failed' || (await first.handleAvatarFTEUpdate()) === 'failed')
      onShowError('Unable to save your avatar', true);
  };

  return (
    <OKA.Page label={hasPanel ? undefined : 'Your avatar'} backgroundColor="DeepSpace">
      <SheetBaseStickyHeader
        isDark
        onCancel={hasPanel ? undefined : () => !first.isFTEAvatar && closePage()}
        buttonText={hasPanel ? undefined : 'Save'}
        isInactive={!(first.isFTEAvatar || hasChanged)}
        onPress={save}
      />
      <View style={[styles.stage, hasPanel && styles.centered]}>
        {!hasPanel && <AvatarCategoryTabBar selected={category} onSelect={setCategory} />}
        <StudioScenePerson
          vectorAvatar={vector}
          avatarConfiguration={configuration}
          width={PREVIEW}
          isSteady
        />
      </View>
      <Spotlight />
      {first.showFTEStart ? (
        <AvatarFTESectionWithButton
          title="It's you!"
          body="Create a personal avatar to represent you on Virel."
          buttonText="Start"
          onPress={first.handleCompleteFTEStart}
        />
      ) : first.showFTEComplete ? (
        <AvatarFTESectionWithButton
          title="Looking good!"
          body="Your avatar has been created. You're ready to play!"
          buttonText="Finish"
          onPress={first.handleCompleteFTEComplete}
        />
      ) : (
        <AvatarSections
          category={category}
          sectionId={lastSections[category]}
          onPressSection={chooseSection}
          edits={edits}
          onChange={change}
        />
      )}
    </OKA.Page>
  );
}

/** Guides new users through their first avatar: a greeting, the editor without a way out, and a last page. */
function useFTEAvatarUpdate() {
  // Worked out anew on each render, so it turns false once the record lists the item. The closing
  // panel therefore has a flag of its own, which keeps it visible after that.
  const isFTEAvatar = !useMe().me.earnedItems.includes(FTE_AVATAR);
  const { onEarnItem } = useUserUpdate();
  // Takes its value on the first render only; pressing Start clears it for as long as the page
  // lives.
  const [showFTEStart, setFTEStart] = useState(isFTEAvatar);
  const [showFTEComplete, setFTEComplete] = useState(false);

  // The lobby beneath would open the editor again at once, so both close.
  useBackPress(isFTEAvatar, () => {
    // The page may have been opened without a lobby beneath it, and then only the page itself
    // closes.
    const lobby = routeKeyOf('Personalize');
    if (lobby) removeRoute(lobby);
    closePage();
    return true;
  });

  return {
    isFTEAvatar,
    showFTEStart,
    showFTEComplete,
    handleCompleteFTEStart: () => setFTEStart(false),
    // Shows the closing panel only if the item was earned, and returns the outcome so that `save`
    // can report a failure.
    async handleAvatarFTEUpdate() {
      const outcome = await onEarnItem(FTE_AVATAR);
      if (outcome !== 'failed') setFTEComplete(true);
      return outcome;
    },
    handleCompleteFTEComplete: closePage,
  };
}

interface AvatarCategoryTabBarProps {
  selected: AvatarCategory;
  onSelect: (category: AvatarCategory) => void;
}

/**
 * Switching the category touches neither the edits nor the remembered sections, so users can move
 * back and forth without losing choices.
 */
const AvatarCategoryTabBar = ({ selected, onSelect }: AvatarCategoryTabBarProps) => (
  <View role="tablist" style={styles.tabs}>
    {Object.values(AvatarCategory).map((category) => (
      <PlainPressable
        key={category}
        role="tab"
        aria-label={category}
        aria-selected={category === selected}
        onPress={() => onSelect(category)}
        style={[styles.tab, category === selected && styles.selected]}
      >
        <OKA.Image
          asset={{ uri: IMG_AVATAR_CUSTOMIZATION[category] }}
          width={Width.ImageXXS}
          height={Width.ImageXXS}
        />
      </PlainPressable>
    ))}
  </View>
);

interface AvatarFTESectionProps {
  title: string;
  body: string;
  buttonText: string;
  onPress: () => void;
}

/**
 * Only the words scroll; the button stays below them, and the bottom inset keeps it clear of the
 * system's own area at the screen edge.
 */
function AvatarFTESectionWithButton({ title, body, buttonText, onPress }: AvatarFTESectionProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.panel}>
      <OKA.Scroll contentContainerStyle={styles.words}>
        <OKA.Text.H1 center white>
          {title}
        </OKA.Text.H1>
        <OKA.Text.Body1 center white>
          {body}
        </OKA.Text.Body1>
      </OKA.Scroll>
      <View style={{ paddingHorizontal: Space.M, paddingBottom: bottom + Space.L }}>
        <OKA.Button.Primary isDark onPress={onPress}>
          {buttonText}
        </OKA.Button.Primary>
      </View>
    </View>
  );
}

/**
 * `stage` pushes the tabs and the preview to opposite sides; `centered` comes later in the style
 * array and overrides that when a panel hides the tabs. In `words`, `flexGrow` lets short text sit
 * in the middle while long text can still grow and scroll.
 */
const styles = StyleSheet.create({
  stage: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  panel: { flex: 1 },
  words: { flexGrow: 1, justifyContent: 'center', gap: Space.S, paddingHorizontal: Space.M },
  tabs: { gap: Space.S, paddingLeft: Space.M },
  tab: {
    padding: Space.XXS,
    borderWidth: 1,
    borderColor: Colors.Cosmic,
    borderRadius: Radius.S,
    backgroundColor: Colors.Cosmic,
  },
  selected: { borderColor: Colors.White },
});
