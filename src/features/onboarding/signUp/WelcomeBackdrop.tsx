/*
 * Supplies Glows with a fixed set of five colours, kept at module level so that each render passes
 * the same array.
 */
import { type Glow, Glows } from './Glows';

const GLOWS: readonly Glow[] = [
  { color: '#7a5cf0', x: 0.5, y: -0.05, radius: 0.75, opacity: 0.9 },
  { color: '#f58a3c', x: 0.05, y: 0.05, radius: 0.55, opacity: 0.8 },
  { color: '#3b9df8', x: 1, y: 0.1, radius: 0.6, opacity: 0.8 },
  { color: '#ffb98a', x: 0.3, y: -0.1, radius: 0.4, opacity: 0.7 },
  { color: '#65c4e4', x: 0.8, y: -0.15, radius: 0.4, opacity: 0.6 },
];

export const WelcomeBackdrop = () => <Glows glows={GLOWS} />;
