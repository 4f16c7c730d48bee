import { type Glow, Glows } from './Glows';

const GLOWS: readonly Glow[] = [
  { color: '#7a5cf0', x: 0.6, y: 0, radius: 0.8, opacity: 0.4 },
  { color: '#f58a3c', x: 0, y: 0.1, radius: 0.5, opacity: 0.35 },
  { color: '#3b9df8', x: 1, y: 0.25, radius: 0.6, opacity: 0.35 },
  { color: '#ffb98a', x: 0.3, y: -0.1, radius: 0.4, opacity: 0.3 },
];

export const GetStartedBackdrop = () => <Glows glows={GLOWS} />;
