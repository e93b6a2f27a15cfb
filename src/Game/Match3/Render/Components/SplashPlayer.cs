using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Holds the splash that belongs to a piece of art.</summary>
public sealed class SplashPlayer : QzvComponent
{
    [field: Authored]
    public SceneObject? SplashEffectTemplate { get; internal set; }
}
