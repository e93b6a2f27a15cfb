using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Makes the side buttons of one kind. A feature adds its manager to the HUD's template with a template piece.</summary>
public abstract class CustomHudManager : QzvComponent
{
    /// <summary>The post-level flow waits while this is true.</summary>
    public bool IsLoading { get; set; }

    public abstract void Init(IContext context);

    /// <summary>Called whenever the HUD shows.</summary>
    public abstract void Refresh();

    /// <summary>Starts loading what a screen will show, and returns the loads; null if there are none.</summary>
    public virtual IReadOnlyList<Task>? GetHudIconsToPreloadTasks(string screenBeingLoaded, ScreenType screenType) => null;
}
