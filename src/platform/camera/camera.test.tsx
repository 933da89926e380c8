import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import { createRef } from 'react';
import { AppState } from 'react-native';

import { photoLibrary } from '../photoLibrary';
import type { CodeType } from './codeTypes';
import { cameraPermission, CameraPreview, sendCodes } from './index.web';
import type { CameraHandle } from './types';
import { useCameraPermission } from './useCameraPermission';

jest.mock('expo-camera', () => ({ Camera: {}, CameraView: 'CameraView' }));

const standardTypes: CodeType[] = ['code128', 'code39', 'itf14', 'qr', 'ean13', 'upc_a', 'itf'];
const code = {
  text: '3410000001230',
  type: 'ean13',
  bounds: { origin: { x: 210, y: 40 }, size: { width: 90, height: 300 } },
};

describe('on a phone', () => {
  const { CameraPreview: PhonePreview } = jest.requireActual<typeof import('.')>('.');
  const onCodesScanned = jest.fn();

  it.each([
    ['ean13', standardTypes, 'ean13', ['code128', 'code39', 'ean13', 'itf14', 'qr', 'upc_a']],
    ['upc_e', ['ean-13', 'upc-e'] as const, 'upc-e', ['ean13', 'upc_e']],
    ['itf14', ['itf'] as const, 'itf', ['itf14']],
  ])(
    'converts code types to those of the camera, and reports %s by its requested name',
    (found, codeTypes, type, barcodeTypes) => {
      render(<PhonePreview codeTypes={codeTypes} onCodesScanned={onCodesScanned} />);
      const camera = screen.UNSAFE_getByType('CameraView' as never);
      expect(camera.props.barcodeScannerSettings).toEqual({ barcodeTypes });
      fireEvent(camera, 'layout', { nativeEvent: { layout: { height: 520 } } });

      const bounds = { origin: { x: 40, y: 210 }, size: { width: 300, height: 90 } };
      fireEvent(camera, 'barcodeScanned', { data: code.text, type: found, bounds });
      expect(onCodesScanned).toHaveBeenLastCalledWith([{ ...code, type }]);

      fireEvent(camera, 'barcodeScanned', { data: code.text, type: found });
      const middle = { origin: { x: 260, y: 0 }, size: { width: 0, height: 0 } };
      expect(onCodesScanned).toHaveBeenLastCalledWith([{ ...code, type, bounds: middle }]);
    },
  );

  it('names the codes on a picture, whose types Android reports as numbers', async () => {
    jest.spyOn(photoLibrary, 'pickPictures').mockResolvedValue([{ uri: 'file:a', width: 30, height: 40 }]);
    const found = [2, 256, 'qr'].map((type) => ({ data: code.text, type }));
    Object.assign(Camera, { scanFromURLAsync: async () => found });
    const ref = createRef<CameraHandle>();
    render(<PhonePreview codeTypes={standardTypes} ref={ref} />);
    expect((await ref.current?.scanPicture())?.map(({ type }) => type)).toEqual(['code39', 'qr', 'qr']);
  });

  it('takes the picture of an early press once the camera has started', async () => {
    const takePictureAsync = jest.fn(async () => ({ uri: 'file:a' }));
    const ref = createRef<CameraHandle>();
    render(<PhonePreview ref={ref} />, { createNodeMock: () => ({ takePictureAsync }) });
    const taken = ref.current?.takePicture();
    await act(async () => {});
    expect(takePictureAsync).not.toHaveBeenCalled();
    fireEvent(screen.UNSAFE_getByType('CameraView' as never), 'cameraReady');
    expect(await taken).toEqual({ uri: 'file:a' });
  });
});

describe('without a camera', () => {
  it('needs no permission, reports the failed start, and lets the member pick a picture instead', async () => {
    expect(await cameraPermission.read()).toBe(true);
    const picture = { uri: 'blob:a', width: 30, height: 40 };
    jest.spyOn(photoLibrary, 'pickPictures').mockResolvedValue([picture]);
    const ref = createRef<CameraHandle>();
    const onStartFailed = jest.fn();
    render(<CameraPreview ref={ref} onStartFailed={onStartFailed} />);
    await act(async () => {});
    expect(onStartFailed).toHaveBeenCalledTimes(1);
    expect(await ref.current?.takePicture()).toEqual(picture);
  });

  it('reports codes from `sendCodes` only while scanning', () => {
    const onCodesScanned = jest.fn();
    const { rerender } = render(<CameraPreview codeTypes={standardTypes} onCodesScanned={onCodesScanned} />);
    sendCodes([code]);
    rerender(<CameraPreview codeTypes={standardTypes} />);
    sendCodes([code]);
    expect(onCodesScanned.mock.calls).toEqual([[[code]]]);
  });
});

it('reports a failure when a running camera stops', async () => {
  const track = { onended: () => {} };
  const mediaDevices = { getUserMedia: async () => ({ getTracks: () => [track] }) };
  Object.assign(globalThis, { navigator: { mediaDevices } });
  const onStartFailed = jest.fn();
  render(<CameraPreview onStartFailed={onStartFailed} />, { createNodeMock: () => ({}) });
  await act(async () => {});
  expect(onStartFailed).not.toHaveBeenCalled();
  act(() => track.onended());
  expect(onStartFailed).toHaveBeenCalledTimes(1);
  Object.assign(globalThis, { navigator: undefined });
});

it('notices that the member has allowed the camera in the settings', async () => {
  const watch = jest.spyOn(AppState, 'addEventListener');
  const read = jest.spyOn(cameraPermission, 'read').mockResolvedValue(false);
  const { result } = renderHook(useCameraPermission);
  await act(async () => {});
  expect(result.current.isGranted).toBe(false);

  read.mockResolvedValue(true);
  const [, listener] = watch.mock.calls.at(-1)!;
  await act(async () => {
    listener('background');
    listener('active');
  });
  expect(result.current.isGranted).toBe(true);
});
