using Engine.Motion;

namespace Tilewind.Ui.Effects;

/// <summary>The parameters of one flight of icons across the screen.</summary>
public sealed class FlyCoroutineData
{
    /// <summary>Launches one after the other; the last ones still fly when it is done.</summary>
    public Routine? Routine { get; internal set; }

    /// <summary>The tween of each launched item, in launch order.</summary>
    public List<Tween> PathTweeners { get; } = [];
}
