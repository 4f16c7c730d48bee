import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { useToasts } from '@/ui/notices/useToasts';
import { OKASpacer } from '@/ui/OKASpacer';
import { SOCIAL_TYPES, SocialIcon } from '@/ui/people/SocialIcon';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { onShare } from '@/ui/texts/onShare';
import { SheetAction, type SheetActionProps } from './SheetAction';

interface ShareSheetProps
  extends Pick<SheetActionProps, 'modalVisible' | 'setModalVisible' | 'title' | 'body' | 'isDark'> {
  message: string;
  link: string;
  /** Title of what is shared. */
  subject: string;
}

/** Every icon opens the system's share sheet, where the user picks the app. */
export function ShareSheet({ message, link, subject, ...sheet }: ShareSheetProps) {
  const { onShowToast } = useToasts();
  const share = () => onShare(`${message}\n\n${link}`, subject, link);
  const copyLink = () =>
    onCopyToClipboard(link, () => {
      sheet.setModalVisible(false);
      onShowToast('Copied to clipboard', true);
    });

  return (
    <SheetAction
      {...sheet}
      actionItems={[
        { icon: 'Link', label: 'Copy link', onPress: copyLink },
        { icon: 'Share', label: 'Share via...', onPress: share },
      ]}
    >
      <LayoutFlex row start wrap gap="M">
        {SOCIAL_TYPES.map((socialType) => (
          <SocialIcon key={socialType} socialType={socialType} onPress={share} />
        ))}
      </LayoutFlex>
      <OKASpacer.LL />
    </SheetAction>
  );
}
