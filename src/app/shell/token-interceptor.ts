import { type HttpEvent, type HttpHandler, type HttpInterceptor, type HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, from, NEVER, type Observable, switchMap, throwError } from 'rxjs';
import { Store } from '../device/store';
import { Screen } from '../screen/screen';
import { leaveIfOvertaken } from './other-windows';

/** Signs the requests to the institution's platform, and tells a signed-in person of every request that fails. */
@Injectable()
export class TokenInterceptor implements HttpInterceptor {
  private readonly store = inject(Store);
  private readonly screen = inject(Screen);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (leaveIfOvertaken(this.store)) return NEVER;
    return from(this.store.get<string>('token')).pipe(
      switchMap((token) =>
        next.handle(daPlataforma(request.url) ? this.addToken(request, token) : request).pipe(
          catchError((error: unknown) => {
            this.screen.connectionLost(Boolean(token));
            return throwError(() => error);
          }),
        ),
      ),
    );
  }

  addToken(request: HttpRequest<unknown>, token: string | null) {
    if (!token) return request;
    const json = 'application/json';
    return request.clone({ setHeaders: { Accept: json, 'Content-Type': json, Authorization: `Bearer ${token}` } });
  }
}

/** The session's token is for the platform's two interfaces, and for nobody else. */
export function daPlataforma(address: string) {
  return [ApiConfig.API_URL, ApiConfig.API_ANTIGA_URL].some((base) => address.startsWith(`${base}/`));
}
