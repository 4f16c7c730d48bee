import { installServices } from '@/app/base/services';
import { Constants } from '@/app/base/settings';
import { localServices } from '@/platform/local/localServices';
import { singleServices } from './singleServices';

export function startServices(): void {
  const { extra } = Constants.manifest;
  installServices({ ...localServices(extra.servicesUrl), ...singleServices(extra) });
}
