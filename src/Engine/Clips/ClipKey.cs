using Engine.Motion;

namespace Engine.Clips;

/// <summary>The value that a part has at a time; the ease leads to it from the key before.</summary>
public readonly record struct ClipKey(float At, float Value, Ease Ease = Ease.InOutSine);
