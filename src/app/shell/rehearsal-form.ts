// The same of what most forms are made of.
import { Component } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { saver } from '../screen/page';
import { ComponentsModule } from '../widgets/components';
import { campo } from '../widgets/fields/field-control';

@Component({
  selector: 'rehearsed-form',
  imports: [ComponentsModule],
  template: `
    <app-header titulo="Salvar" />
    <ion-content>
      <form [formGroup]="form" (ngSubmit)="(0)">
        <ion-card>
          <app-field label="Nome" [control]="form.controls.line"><ion-input formControlName="line" /></app-field>
          <app-field label="Nome"><ion-textarea formControlName="text" [autoGrow]="true" /></app-field>
          <app-field label="Nome"><date-field formControlName="date" /></app-field>
          <app-field label="Nome">
            <ion-select formControlName="choice"><ion-select-option [value]="1">Aa</ion-select-option></ion-select>
          </app-field>
          <ion-toggle>Aa</ion-toggle>
        </ion-card>
        <submit-button [disabled]="form.invalid || save.busy()" />
      </form>
    </ion-content>
    <ion-footer />
  `,
})
export class RehearsedForm {
  protected readonly save = saver();
  protected readonly form = new FormGroup({
    line: campo(Validators.required),
    text: campo(),
    date: campo(),
    choice: campo(),
  });
}
