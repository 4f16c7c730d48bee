import { installServices } from '@/app/base/services';
import { Constants } from '@/app/base/settings';
import { chooseServices } from './chooseServices';

export const startServices = (): void => installServices(chooseServices(Constants.manifest.extra));
