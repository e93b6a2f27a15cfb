using Engine.Motion;

namespace Tilewind.Ui.Effects;

// Several things that fly one after the other.
public partial class DoFlySettings
{
    public int stepsCount { get; set; } = 1;

    public float stepDelay { get; set; }

    public Ease easeType { get; set; } = Ease.OutQuad;

    /// <summary>Called when the last one has arrived.</summary>
    public Action? onEndCallback { get; set; }
}
