import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { noop } from '@/base/noop';
import { services } from '@/base/services';
import { studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import { StudioCompleteStats } from '@/features/studio/complete/StudioCompleteStats';
import { ServiceError } from '@/platform/ServiceError';
import { renderApp } from '../../../app/support/renderApp';

jest.mock('@/platform/video/LoopingVideo', () => ({ LoopingVideo: () => null }));

test.each([
  ['0 if there were none', async () => ({ documents: [] }), '0'],
  ["still unknown if they can't be read", () => Promise.reject(new ServiceError('internal', 'No')), '–'],
])('the pieces of a performance are unknown until they are read, and %s', async (_what, query, figure) => {
  const studio = studioFromFirestore({ isPerformance: true, timeCreated: new Date() }, 'evening');
  const page = renderApp(<View />);
  services().database.query = query;
  page.rerender(
    <StudioCompleteStats studio={{ ...studio, xpCount: 80 }} audience={{ listeners: [] }} onPress={noop} />,
  );
  screen.getByText('–');
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  screen.getByText(figure);
});
