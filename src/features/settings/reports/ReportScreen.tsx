import { View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { REPORT_FEATURE } from '@/data/contract/reports';
import { useAuthStore } from '@/data/users/useAuthStore';
import { SettingListItem } from '@/features/settings/SettingListItem';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { OKA } from '@/ui/OKA';
import { REPORT_TYPE } from './REPORT_TYPE';

export function ReportScreen({ setReportType }: { setReportType: (id: number) => void }) {
  const { featureId } = useAuthStore(({ report }) => report);
  const target = Object.values(REPORT_FEATURE).find(({ id }) => id === featureId)?.tag ?? '';
  const choose = (id: number) => {
    setReportType(id);
    goTo('Report', { screen: 'Report Detail' });
  };
  return (
    <SettingsPage title="What's going on?">
      <OKA.Text.Body2 color="Pebble">{`Tell us why you’d like to report this ${target}.`}</OKA.Text.Body2>
      <View>
        {REPORT_TYPE.map(({ id, tag }) => (
          <SettingListItem key={id} label={tag} onPress={() => choose(id)} />
        ))}
      </View>
    </SettingsPage>
  );
}
