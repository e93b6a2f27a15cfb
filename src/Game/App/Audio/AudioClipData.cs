namespace Tilewind.App.Audio;

/// <summary>A sound clip with its id.</summary>
public sealed record AudioClipData(string Id, SoundClip? Clip);
