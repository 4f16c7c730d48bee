import { screen } from '@testing-library/react-native';
import { UserRankListItem } from '@/ui/people/UserRankListItem';
import { renderApp } from '../app/support/renderApp';

const clara = { id: 'clara', name: 'Clara' };

test.each([
  [{ user: clara, xpCount: 12_345.699, mins: 5 }, '12,345 XP'],
  [{ user: clara, xpCount: 0.4, mins: 65 }, '1h 5m'],
  [{ user: { ...clara, isRedacted: true }, xpCount: 10 }, '———'],
  [{ user: clara }, undefined],
  [{ user: { name: 'Nobody' }, xpCount: 10 }, undefined],
])('a row with %j shows %s', (row, figure) => {
  renderApp(<UserRankListItem rank={3} {...row} />);
  expect(screen.queryAllByText(/XP|\dm$|———/).map(({ props }) => props.children)).toEqual(
    figure ? [figure] : [],
  );
});
