using Tilewind.App.Contexts;

namespace Tilewind.Meta.Hud;

/// <summary>The developers' panel over the map. The HUD manager finds it among its children.</summary>
public interface IDebugHudPanel
{
    SceneObject SceneObject { get; }

    void Init(IContext context);
}
