using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;

namespace Tilewind.Ui.Scaling;

/// <summary>Keeps its rectangle clear of the bars of the HUD while they are shown.</summary>
public sealed class HudRelatedOffset : ContextedUiBehaviour
{
    /// <summary>The lower left offset while the bottom bar is shown.</summary>
    [Authored]
    internal Vector2 _hudOffsetMin;

    /// <summary>The upper right offset while the HUD is visible.</summary>
    [Authored]
    internal Vector2 _hudOffsetMax;

    [Authored]
    internal Vector2 _defaultOffsetMin;

    [Authored]
    internal Vector2 _defaultOffsetMax;

    private GenericHudManager? _genericHudManager;

    protected override void InitWithContextInternal(IContext context)
    {
        _genericHudManager = context.Resolve<GenericHudManager>();
        _genericHudManager.BottomBarController?.ShownStateChanged += Refresh;
    }

    protected override void UnInitWithContextInternal(IContext? context) =>
        _genericHudManager?.BottomBarController?.ShownStateChanged -= Refresh;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        Refresh();
    }

    private void Refresh()
    {
        if (_genericHudManager is not { } hud || !SceneObject.ActiveInHierarchy)
            return;

        var rect = (UiRect)Transform;
        rect.OffsetMax = hud.IsHudVisible ? _hudOffsetMax : _defaultOffsetMax;
        rect.OffsetMin = hud.BottomBarController is { IsShown: true } ? _hudOffsetMin : _defaultOffsetMin;
    }
}
