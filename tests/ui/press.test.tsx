import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { RowContext } from '@/ui/controls/rowContexts';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';

describe('a control', () => {
  it('ignores presses while an earlier one is being handled, and shows that it is busy', async () => {
    jest.useFakeTimers();
    let finish = () => {};
    const onPress = jest.fn(
      () =>
        new Promise<void>((resolve) => {
          finish = resolve;
        }),
    );
    render(<OKA.Button.Primary onPress={onPress}>Buy</OKA.Button.Primary>);
    const button = screen.getByRole('button', { name: 'Buy' });

    fireEvent.press(button);
    fireEvent.press(button);
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(button).not.toBeBusy();
    act(() => jest.advanceTimersByTime(500));
    expect(button).toBeBusy();

    await act(async () => finish());
    expect(button).not.toBeBusy();
    fireEvent.press(button);
    expect(onPress).toHaveBeenCalledTimes(2);
    jest.useRealTimers();
  });

  it('is free again once its row shows another item', () => {
    const onPress = jest.fn(() => new Promise<void>(() => {}));
    const row = (person: string) => (
      <RowContext value={person}>
        <OKA.Button.Primary onPress={onPress}>Follow</OKA.Button.Primary>
      </RowContext>
    );
    const { rerender } = render(row('ada'));
    for (const person of ['ada', 'ada', 'ben', 'ben']) {
      rerender(row(person));
      fireEvent.press(screen.getByRole('button', { name: 'Follow' }));
    }
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  it('ignores the second half of a double tap that started on another control', () => {
    const onPress = jest.fn();
    const page = (name: string) => (
      <OKA.Page>
        <OKA.Button.Primary key={name} onPress={onPress}>
          {name}
        </OKA.Button.Primary>
      </OKA.Page>
    );
    const tap = (name: string, timestamp: number) =>
      fireEvent.press(screen.getByRole('button', { name }), {
        nativeEvent: { timestamp, pageX: 200, pageY: 700 },
      });
    const { rerender } = render(page('Continue'));
    tap('Continue', 1000);
    tap('Continue', 1200);
    expect(onPress).toHaveBeenCalledTimes(2);
    rerender(page('Skip'));
    tap('Skip', 1400);
    expect(onPress).toHaveBeenCalledTimes(2);
    tap('Skip', 2400);
    expect(onPress).toHaveBeenCalledTimes(3);

    rerender(
      <OKA.Page>
        <TapArea onPress={onPress}>
          <OKA.Text.Body1>Paolo</OKA.Text.Body1>
        </TapArea>
      </OKA.Page>,
    );
    fireEvent.press(screen.getByText('Paolo'), { nativeEvent: { timestamp: 2600, pageX: 200, pageY: 700 } });
    expect(onPress).toHaveBeenCalledTimes(3);
  });

  it.each([
    ['a vote', 1, 10_000, (vote: () => void) => <OKA.Svg icon="Heart" onPress={async () => vote()} />],
    ['a switch', 1, 20_000, (turn: () => void) => <OKA.Bool label="Alerts" onValueChange={turn} />],
    ['a stepper', 2, 30_000, (add: () => void) => <OKA.Svg icon="Plus_S" onPress={add} />],
  ])('takes a double tap on %s as %i', async (_, count, start, toControl) => {
    const onPress = jest.fn();
    render(toControl(onPress));
    const control = screen.queryByRole('switch') ?? screen.getByRole('button');
    const tap = (timestamp: number) =>
      act(async () => fireEvent.press(control, { nativeEvent: { timestamp, pageX: 9, pageY: 9 } }));
    await tap(start);
    await tap(start + 200);
    expect(onPress).toHaveBeenCalledTimes(count);
    await tap(start + 1000);
    expect(onPress).toHaveBeenCalledTimes(count + 1);
  });

  it.each([
    [
      'a button',
      <OKA.Button.Primary key="" isInactive onPress={fail}>
        Go
      </OKA.Button.Primary>,
    ],
    [
      'a text',
      <OKA.Text.Body1 key="" isDisabled onPress={fail}>
        Go
      </OKA.Text.Body1>,
    ],
    ['an icon', <OKA.Svg key="" icon="X" disabled onPress={fail} onLongPress={fail} aria-label="Go" />],
    ['a picture', <OKA.Image key="" asset={{ uri: 'a' }} disabled onPress={fail} aria-label="Go" />],
    ['a labelled icon', <OKA.IconLabel.M key="" icon="X" isDisabled onPress={fail} label="Go" />],
  ])('that is disabled consumes the press: %s', (_, control) => {
    const onPressAround = jest.fn();
    render(<OKA.Box onPress={onPressAround}>{control}</OKA.Box>);
    const button = screen.getAllByRole('button', { name: 'Go' }).at(-1) as never;

    fireEvent.press(button);
    fireEvent(button, 'longPress');

    expect(button).toBeDisabled();
    expect(onPressAround).not.toHaveBeenCalled();
  });

  it('has a touch area of 48 points, however small it is drawn', () => {
    render(<OKA.Svg xs icon="X" onPress={jest.fn()} />);
    fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout: { width: 20, height: 60 } } });
    expect(screen.getByRole('button')).toHaveProp('hitSlop', { top: 0, right: 14, bottom: 0, left: 14 });
  });

  it('is named after its icon, unless the screen names it', () => {
    render(
      <>
        <OKA.Svg icon="X" onPress={jest.fn()} />
        <OKA.Svg icon="DotsHorizontal_S" onPress={jest.fn()} />
        <OKA.Svg icon="LockOpen" onPress={jest.fn()} />
        <OKA.Svg icon="ArrowLeft" onPress={jest.fn()} aria-label="Leave the studio" />
      </>,
    );
    for (const name of ['Close', 'More', 'Lock open', 'Leave the studio']) {
      expect(screen.getByRole('button', { name })).toBeEnabled();
    }
  });
});

function fail() {
  throw new Error('A disabled control ran its action');
}
