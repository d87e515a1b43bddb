import { IonBadge } from '@ionic/angular/ion-badge';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonCard } from '@ionic/angular/ion-card';
import { IonCardContent } from '@ionic/angular/ion-card-content';
import { IonCardHeader } from '@ionic/angular/ion-card-header';
import { IonCardTitle } from '@ionic/angular/ion-card-title';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemDivider } from '@ionic/angular/ion-item-divider';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonNote } from '@ionic/angular/ion-note';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { IonRange } from '@ionic/angular/ion-range';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '../base/translator';
import { BelowFold, TopFirstPipe } from '../screen/top-first';
import { AppField } from './fields/app-field';
import { AppFab } from './app-fab';
import { AppHeader } from './app-header';
import { AudioPlayerComponent } from './media/audio-player';
import { BackgroundImageComponent } from './media/background-image';
import { CardHead } from './card-head';
import { DateField } from './fields/date-field';
import { HeaderButton } from './header-button';
import { IconTabs } from './icon-tabs';
import { AppPessoa } from './lists/app-pessoa';
import { ListEnd } from './lists/list-end';
import { ListSearch } from './lists/list-search';
import { LoginAnonimoComponent } from './login-anonimo';
import { MaskDirective } from './fields/mask';
import { MenuEntry } from './lists/menu-entry';
import { PersonHead } from './person-head';
import { FrameDirective } from './media/frame';
import { PreloadImageComponent } from './media/preload-image';
import { SelectTexts } from './fields/select-texts';
import { SemRegistroComponent } from './lists/sem-registro';
import { Slides } from './media/slides';
import { MoneyField } from './fields/money-field';
import { PhoneField } from './fields/phone-field';
import { SearchSelect } from './fields/search-select';
import { SubmitButton } from './fields/submit-button';
import { TimeField } from './fields/time-field';
import { VideoPlayerComponent } from './media/video-player';
import { SemResposta } from './lists/sem-resposta';

/** What the pages of any domain are made of. Only what a template uses is loaded with its page. */
export const ComponentsModule = [
  IonBadge,
  IonButton,
  IonButtons,
  IonCard,
  IonCardContent,
  IonCardHeader,
  IonCardTitle,
  IonCheckbox,
  IonContent,
  IonFooter,
  IonHeader,
  IonIcon,
  IonInput,
  IonItem,
  IonItemDivider,
  IonLabel,
  IonList,
  IonNote,
  IonRadio,
  IonRadioGroup,
  IonRange,
  IonSearchbar,
  IonSegment,
  IonSegmentButton,
  IonSelect,
  IonSelectOption,
  IonSpinner,
  IonTextarea,
  IonToggle,
  IonToolbar,
  AppFab,
  AppField,
  AppHeader,
  AppPessoa,
  AudioPlayerComponent,
  BackgroundImageComponent,
  BelowFold,
  CardHead,
  DateField,
  HeaderButton,
  IconTabs,
  ListEnd,
  ListSearch,
  LoginAnonimoComponent,
  FrameDirective,
  MaskDirective,
  MenuEntry,
  MoneyField,
  PersonHead,
  PhoneField,
  PreloadImageComponent,
  ReactiveFormsModule,
  SearchSelect,
  SelectTexts,
  SemRegistroComponent,
  SemResposta,
  Slides,
  SubmitButton,
  TimeField,
  TopFirstPipe,
  TranslatePipe,
  VideoPlayerComponent,
] as const;
