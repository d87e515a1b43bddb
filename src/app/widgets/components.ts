import {
  IonAvatar,
  IonBadge,
  IonButton,
  IonButtons,
  IonCard,
  IonCardContent,
  IonCardHeader,
  IonCardTitle,
  IonCheckbox,
  IonCol,
  IonContent,
  IonDatetime,
  IonFooter,
  IonGrid,
  IonHeader,
  IonIcon,
  IonInfiniteScroll,
  IonInfiniteScrollContent,
  IonInput,
  IonItem,
  IonItemDivider,
  IonLabel,
  IonList,
  IonListHeader,
  IonNote,
  IonRadio,
  IonRadioGroup,
  IonRange,
  IonRefresher,
  IonRefresherContent,
  IonRow,
  IonSearchbar,
  IonSegment,
  IonSegmentButton,
  IonSelect,
  IonSelectOption,
  IonSpinner,
  IonTextarea,
  IonTitle,
  IonToggle,
  IonToolbar,
} from '@ionic/angular';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '../shell/translator';
import { AppField } from './app-field';
import { AppHeader } from './app-header';
import { BackgroundImageComponent } from './background-image';
import { DateField } from './date-field';
import { BotaoEscrito } from './home/botao-escrito';
import { BotaoIcone } from './home/botao-icone';
import { BotaoImage } from './home/botao-image';
import { ListaNoticia } from './home/lista-noticia';
import { NoticiaDestaque } from './home/noticia-destaque';
import { SliderNoticia } from './home/slider-noticia';
import { TituloComponent } from './home/titulo';
import { MaskDirective } from './mask';
import { PreloadImageComponent } from './preload-image';
import { PersonHead } from './person-head';
import { SelectTexts } from './select-texts';
import { SemRegistroComponent } from './sem-registro';
import { Slides } from './slides';

/** What page templates are made of. Only what a template uses is loaded with its page. */
export const ComponentsModule = [
  IonAvatar,
  IonBadge,
  IonButton,
  IonButtons,
  IonCard,
  IonCardContent,
  IonCardHeader,
  IonCardTitle,
  IonCheckbox,
  IonCol,
  IonContent,
  IonDatetime,
  IonFooter,
  IonGrid,
  IonHeader,
  IonIcon,
  IonInfiniteScroll,
  IonInfiniteScrollContent,
  IonInput,
  IonItem,
  IonItemDivider,
  IonLabel,
  IonList,
  IonListHeader,
  IonNote,
  IonRadio,
  IonRadioGroup,
  IonRange,
  IonRefresher,
  IonRefresherContent,
  IonRow,
  IonSearchbar,
  IonSegment,
  IonSegmentButton,
  IonSelect,
  IonSelectOption,
  IonSpinner,
  IonTextarea,
  IonTitle,
  IonToggle,
  IonToolbar,
  ReactiveFormsModule,
  AppField,
  AppHeader,
  BackgroundImageComponent,
  BotaoEscrito,
  BotaoIcone,
  BotaoImage,
  DateField,
  ListaNoticia,
  MaskDirective,
  NoticiaDestaque,
  PreloadImageComponent,
  PersonHead,
  SelectTexts,
  SemRegistroComponent,
  SliderNoticia,
  Slides,
  TituloComponent,
  TranslatePipe,
] as const;
