namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>A clip in a row of clips; the delay is in seconds.</summary>
public readonly record struct SkeletalAnimData(string animName, float delay, bool isLooping);
