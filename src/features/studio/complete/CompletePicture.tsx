/*
 * Chooses between two fixed sets of film props and passes the chosen one to ResultFilm. Neither
 * set has a press handler, so the film is a plain view.
 */
import { DIM_WIDTH } from '@/base/screen';
import { IMG_STUDIO } from '@/theme/IMG_STUDIO';
import { Space } from '@/theme/Space';
import { VID_ONBOARD } from '@/theme/VID_ONBOARD';
import { VID_STUDIO } from '@/theme/VID_STUDIO';
import { Width } from '@/theme/Width';
import { ResultFilm } from './ResultFilm';

const teleport = { uri: VID_STUDIO.StudioTeleport, poster: IMG_STUDIO.Teleport, width: Width.ImageXL };
/**
 * Leaves 1.5 times Space.L on each side when centred.
 */
const confetti = {
  uri: VID_ONBOARD.ConfettisDark,
  poster: VID_ONBOARD.ConfettisDarkPlaceholder,
  width: DIM_WIDTH - 3 * Space.L,
};

export const CompletePicture = ({ isTeleport }: { isTeleport: boolean }) => (
  <ResultFilm {...(isTeleport ? teleport : confetti)} />
);
