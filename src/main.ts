import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/app';
import { appConfig } from './app/shell/app.config';

void bootstrapApplication(AppRootComponent, appConfig);
