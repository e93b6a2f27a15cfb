namespace Tilewind.App.Audio;

/// <summary>A sound under the id by which the game asks for it.</summary>
public sealed record AudioClipData(string Id, SoundClip? Clip);
