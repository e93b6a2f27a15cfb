namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>A sound of a clip sequence. The delay is in seconds.</summary>
public readonly record struct SoundData(string soundUid, float delay);
