import { installServices } from '@/base/services';
import { Constants } from '@/base/settings';
import { chooseServices } from './chooseServices';

export const startServices = (): void => installServices(chooseServices(Constants.manifest.extra));
