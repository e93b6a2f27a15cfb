using Tilewind.Core.Components;

namespace Tilewind.Core.Settings;

/// <summary>Makes game time run faster in the scene that holds it, for testers.</summary>
public sealed class TimeScaleHack : QzvComponent
{
    [Authored]
    internal float _multiplier = 10;

    protected override void OnCreated() => FrameTime.Scale = _multiplier;
}
