import {
  IonButton,
  IonButtons,
  IonCard,
  IonCardContent,
  IonContent,
  IonFooter,
  IonHeader,
  IonIcon,
  IonInput,
  IonItem,
  IonLabel,
  IonList,
  IonSpinner,
  IonToggle,
  IonToolbar,
} from '@ionic/angular';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '../shell/translator';
import { AppHeader } from './app-header';

/** What page templates are made of. Only what a template uses is loaded with its page. */
export const ComponentsModule = [
  IonButton,
  IonButtons,
  IonCard,
  IonCardContent,
  IonContent,
  IonFooter,
  IonHeader,
  IonIcon,
  IonInput,
  IonItem,
  IonLabel,
  IonList,
  IonSpinner,
  IonToggle,
  IonToolbar,
  ReactiveFormsModule,
  AppHeader,
  TranslatePipe,
] as const;
