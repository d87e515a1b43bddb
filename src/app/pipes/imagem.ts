import { Pipe, type PipeTransform } from '@angular/core';

/** The address of a picture that the back end names by its path or by a full address. */
@Pipe({ name: 'imagem' })
export class ImagemPipe implements PipeTransform {
  transform(caminho: string | null | undefined, tipo?: 'evento' | 'contribua') {
    if (caminho && caminho !== 'null') {
      if (caminho.includes('http') || /^(data|blob):/.test(caminho)) return caminho;
      return `${tipo === 'evento' ? ApiConfig.BACKEND_IMG_URL : ApiConfig.DOWNLOAD_URL}/${caminho}`;
    }
    if (tipo) return `${ApiConfig.IMG_URL}/${tipo === 'evento' ? 'not_found' : 'placeholder-contribua'}.png`;
    return 'assets/imgs/placeholder.jpg';
  }
}
