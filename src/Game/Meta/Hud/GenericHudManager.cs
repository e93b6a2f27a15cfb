using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Owns the buttons and bars of all features around a screen.</summary>
public class GenericHudManager
{
    private readonly List<Task> _hudIconsToPreload = [];

    /// <summary>The counters are part of each screen, so they are there unless somebody holds them back.</summary>
    public bool IsHudVisible { get; private set; } = true;

    /// <summary>Whether a tutorial or an episode intro keeps the HUD from the player.</summary>
    public bool IsLocked => false;

    /// <summary>Null on a screen without one.</summary>
    public BottomBarController? BottomBarController => null;

    /// <summary>The loads of the icons that features show on the screen. The list is used again by the next call.</summary>
    public virtual IReadOnlyList<Task> GetHudIconsToPreloadTasksTasks(string screenName, ScreenType screenType)
    {
        _hudIconsToPreload.Clear();
        return _hudIconsToPreload;
    }

    public virtual void BlockHud(bool locked) => IsHudVisible = !locked;

    public void SetLoadingViewVisibility(bool visible)
    {
        // No screen has a loading view.
    }

    public virtual void ForceShowBottomBar(bool forceShow)
    {
        // No screen has a bar at the bottom.
    }
}
