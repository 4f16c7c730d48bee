import { registerRootComponent } from 'expo';
import { App } from '@/app/shell/App';
import { startServices } from '@/app/shell/startServices';

startServices();
registerRootComponent(App);
