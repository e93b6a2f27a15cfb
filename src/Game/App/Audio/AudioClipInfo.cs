namespace Tilewind.App.Audio;

/// <summary>A sound, and the group that it is made louder and softer with.</summary>
public sealed record AudioClipInfo(SoundClip? Clip, MixerGroup MixerGroup);
