using Engine.Motion;

namespace Tilewind.Ui.Effects;

/// <summary>One flight of things over the screen.</summary>
public sealed class FlyCoroutineData
{
    /// <summary>Launches one after the other; the last ones still fly when it is done.</summary>
    public Routine? Routine { get; internal set; }

    /// <summary>The tween of each launched item, in launch order.</summary>
    public List<Tween> PathTweeners { get; } = [];
}
