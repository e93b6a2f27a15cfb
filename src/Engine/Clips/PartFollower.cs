using Engine.Scene;

namespace Engine.Clips;

/// <summary>Keeps its object on the turning point of one part of a figure. Without a figure it stays where it is.</summary>
public sealed class PartFollower : Component
{
    [Authored]
    public SkeletonView? Figure { get; set; }

    [Authored]
    public string Part { get; set; } = ClipSet.Root;

    protected override void OnLateFrame()
    {
        if (Figure.IsAlive())
            Transform.Position = Figure.PositionOf(Part);
    }
}
