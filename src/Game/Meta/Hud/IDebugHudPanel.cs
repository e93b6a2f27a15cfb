using Tilewind.App.Contexts;

namespace Tilewind.Meta.Hud;

/// <summary>The developers' panel over the map.</summary>
public interface IDebugHudPanel
{
    SceneObject SceneObject { get; }

    void Init(IContext context);
}
