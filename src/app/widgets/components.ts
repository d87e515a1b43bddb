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
import { AudioPlayerComponent } from './audio-player';
import { BackgroundImageComponent } from './background-image';
import { DateField } from './date-field';
import { DocumentosLegais } from './documentos-legais';
import { BotaoEscrito } from './home/botao-escrito';
import { BotaoIcone } from './home/botao-icone';
import { BotaoImage } from './home/botao-image';
import { ListaNoticia } from './home/lista-noticia';
import { NoticiaDestaque } from './home/noticia-destaque';
import { SliderNoticia } from './home/slider-noticia';
import { TituloComponent } from './home/titulo';
import { AppPessoa } from './app-pessoa';
import { ListEnd } from './list-end';
import { ListSearch } from './list-search';
import { LoginAnonimoComponent } from './login-anonimo';
import { MaskDirective } from './mask';
import { PersonHead } from './person-head';
import { PreloadImageComponent } from './preload-image';
import { SelectTexts } from './select-texts';
import { SemRegistroComponent } from './sem-registro';
import { Slides } from './slides';
import { MoneyField } from './money-field';
import { PhoneField } from './phone-field';
import { SearchSelect } from './search-select';
import { TimeField } from './time-field';
import { VideoPlayerComponent } from './video-player';
import { ZantheDatepickerComponent } from './zanthe-datepicker';
import { SemResposta } from './sem-resposta';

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
  AppField,
  AppHeader,
  AppPessoa,
  AudioPlayerComponent,
  BackgroundImageComponent,
  BotaoEscrito,
  BotaoIcone,
  BotaoImage,
  DateField,
  DocumentosLegais,
  ListEnd,
  ListSearch,
  ListaNoticia,
  LoginAnonimoComponent,
  MaskDirective,
  MoneyField,
  NoticiaDestaque,
  PersonHead,
  PhoneField,
  PreloadImageComponent,
  ReactiveFormsModule,
  SearchSelect,
  SelectTexts,
  SemRegistroComponent,
  SemResposta,
  SliderNoticia,
  Slides,
  TimeField,
  TituloComponent,
  TranslatePipe,
  VideoPlayerComponent,
  ZantheDatepickerComponent,
] as const;
