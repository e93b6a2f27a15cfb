namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>A sound that belongs to a row of clips; the delay is in seconds.</summary>
public readonly record struct SoundData(string soundUid, float delay);
