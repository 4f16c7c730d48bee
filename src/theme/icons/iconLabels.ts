/*
 * Gives screen readers a text for an icon button. A fixed label comes first, and otherwise the
 * icon's own name is turned into words.
 */
import type { IconName } from './ICON_SVG';

/** Spoken names of pressable icons whose own names would be unclear. */
const labels: Partial<Record<IconName, string>> = {
  ArrowBendUpRight_XS: 'Reply',
  ArrowFatDownFilled_XS: 'Down vote',
  ArrowFatDown_XS: 'Down vote',
  ArrowFatUpFilled_XS: 'Up vote',
  ArrowFatUp_XS: 'Up vote',
  ArrowLeft: 'Back',
  ArrowLeft_S: 'Back',
  ArrowUp_XS: 'Up',
  BellDisabled_S: 'Notifications off',
  Bell: 'Notifications',
  Bell_S: 'Notifications',
  ChatBubble: 'Chats',
  Checkmark: 'Done',
  Checkmark_S: 'Done',
  CheckWithCircle_S: 'Done',
  ChevronDown_S: 'Show more',
  ChevronRight_S: 'Next',
  ChevronRight_XS: 'Next',
  Dashboard_Active: 'Profile',
  DotsHorizontal: 'More',
  DotsHorizontal_S: 'More',
  Envelope: 'Invitations',
  EyeClosed: 'Hide',
  EyeClosed_S: 'Hide',
  EyeClosed_XS: 'Hide',
  EyeOpen_S: 'Show',
  Gear: 'Settings',
  Globe: 'Groups for you',
  Heart: 'Like',
  Heart_S_Active: 'Unlike',
  Heart_S_Default: 'Like',
  Minus: 'Remove',
  Minus_XS: 'Remove',
  Pencil: 'Edit',
  Pencil_S: 'Edit',
  Pencil_XS: 'Edit',
  PersonWithPlus: 'Add person',
  Plus: 'Add',
  PlusWithSquare: 'Add',
  Plus_S: 'Add',
  Plus_XS: 'Add',
  SendButton: 'Send',
  Trash: 'Delete',
  UserPlus: 'Add person',
  UserWithMinus: 'Remove person',
  X: 'Close',
  XWithCircle: 'Close',
  XWithCircleFilled_S: 'Close',
  XWithCircle_S: 'Close',
};

/** "Search_Default" becomes "Search", "LockOpen" becomes "Lock open". */
export function getIconLabel(icon: IconName): string {
  // Looked up by the full name, before the suffix is cut off, since the suffix can change the
  // meaning: `Heart_S_Active` is "Unlike" but `Heart_S_Default` is "Like".
  const known = labels[icon];
  if (known) return known;
  // `split` gives at least one part, so the default only satisfies the type checker.
  const [name = icon] = icon.split('_');
  // Only a capital right after a small letter starts a new word, so the first letter stays large
  // and runs of capitals stay together.
  return name.replace(/(?<=[a-z])[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);
}
