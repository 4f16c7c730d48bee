import { installServices } from '@/app/base/services';
import { Constants } from '@/app/base/settings';
import { localServices } from '@/platform/local/localServices';

export const startServices = () => installServices(localServices(Constants.manifest.extra.servicesUrl));
