namespace Tilewind.App.Audio;

/// <summary>A sound clip with the mixer group that controls its volume.</summary>
public sealed record AudioClipInfo(SoundClip? Clip, MixerGroup MixerGroup);
