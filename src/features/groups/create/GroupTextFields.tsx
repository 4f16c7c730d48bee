import { View } from 'react-native';
import { OKA } from '@/ui/OKA';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
}

const LONGEST_DESCRIPTION = 150;

export const GroupDescriptionInput = (field: Props) => (
  <View>
    <OKA.Text.H5>Description</OKA.Text.H5>
    <OKA.Space.XS />
    <OKA.Textfield
      {...field}
      aria-label="Description"
      placeholder="What is this group all about?"
      numberOfLines={4}
      maxChar={LONGEST_DESCRIPTION}
    />
  </View>
);

export const GroupTagsInput = (field: Props) => (
  <View>
    <OKA.TitleBody.H5
      title="Tags"
      body="Add keywords that best describe your group to help people find it."
    />
    <OKA.Space.XS />
    <OKA.Textfield {...field} aria-label="Tags" placeholder="Add one or more" />
  </View>
);
