using Tilewind.App.Contexts;
using Tilewind.Content.Bundles;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Locks;

namespace Tilewind.Ui.Themes;

/// <summary>Provides the assets with which seasonal and event themes replace the default ones.</summary>
public interface IThemeManager : ISchedulableDataProvider, IBundlePredownloadProvider
{
    /// <summary>Raised when what themes show may have changed.</summary>
    event Action OnThemeUnlocked;

    /// <summary>Returns a theme's replacement for a placement; null to use the default.</summary>
    /// <param name="placementId">The place.</param>
    /// <param name="additionalFilter">Tells several things for one place apart.</param>
    /// <param name="eventUid">The event that the place belongs to, if any.</param>
    /// <param name="forceEventTheme">Looks for the theme of an event also where no side map is shown.</param>
    T? GetThemedObject<T>(
        ThemePlacementId placementId, string additionalFilter = "", string? eventUid = null, bool forceEventTheme = false)
        where T : class;

    SceneObject? GetThemedTransition(string name);

    void Initialize(IContext context);

    void Setup(ILockManager lockManager, IGameEventManager gameEventManager);

    void Restart();
}
