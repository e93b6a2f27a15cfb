/*
 * Carries the numbers of one Vibrator.Vibrate call to the Played listeners.
 */
namespace Engine.Devices;

public readonly record struct Vibration(int Milliseconds, int Amplitude);
