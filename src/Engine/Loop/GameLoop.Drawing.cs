using Engine.Drawing;

namespace Engine.Loop;

public sealed partial class GameLoop
{
    /// <summary>Everything that shows, in drawing order; also answers what lies under a point.</summary>
    public DrawList DrawList { get; } = new();
}
