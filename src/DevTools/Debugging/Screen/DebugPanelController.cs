using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Player;

namespace Tilewind.DevTools.Debugging.Screen;

/// <summary>One panel of the debug screen. It is created when it opens and destroyed when it closes.</summary>
internal abstract class DebugPanelController : QzvComponent
{
    protected DebugScreenController DebugScreenController { get; private set; } = null!;

    protected IPlayerManager PlayerManager => Resolve<IPlayerManager>();

    protected IPlayer Player => PlayerManager.Player!;

    protected IConfig Config => Resolve<IConfig>();

    public void Init(DebugScreenController debugScreenController)
    {
        DebugScreenController = debugScreenController;
        OnInit(DebugRows.Scrolling(SceneObject));
    }

    /// <summary>Adds the panel's controls.</summary>
    protected abstract void OnInit(DebugRows rows);

    /// <summary>Releases what the panel holds. The screen's services may be gone by then.</summary>
    protected virtual void OnClose()
    {
    }

    protected T Resolve<T>() => DebugScreenController.Context.Resolve<T>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnClose();
    }
}
