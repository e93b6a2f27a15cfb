namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>One clip of a sequence. The delay is in seconds.</summary>
public readonly record struct SkeletalAnimData(string animName, float delay, bool isLooping);
