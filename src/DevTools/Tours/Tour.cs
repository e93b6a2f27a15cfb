using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Tours;

/// <summary>Visits every screen and modal that a player can reach, keeps pictures, and checks their texts.</summary>
/// <remarks>A <see cref="Leg"/> only leads the way; the <see cref="Photographer"/> decides when there is news.</remarks>
/// <param name="folder">Receives the pictures; null keeps none.</param>
/// <param name="log">Receives the faults and a summary.</param>
internal sealed class Tour(string? folder, TextWriter log)
{
    /// <summary>The registered views that no player is led to, and why. <c>--show</c> opens their templates.</summary>
    private static readonly Dictionary<string, string> s_unreachable = new()
    {
        [nameof(ModalsType.LevelSuccessVerticalLB)] = "a variant of the success modal that the game never picks",
        [nameof(ModalsType.CityLoading)] = "nothing opens it",
        [nameof(ModalsType.ComingSoon)] = "nothing opens it",
        [nameof(ModalsType.TrackPermissionModal)] = "a desktop does not ask for permission to track",
        [nameof(ModalsType.AssetsLoadingModal)] = "waits for a download, and all content is installed",
    };

    private readonly Photographer _photographer = new(folder);
    private readonly SortedSet<string> _registeredViews = new(StringComparer.Ordinal);
    private int _failedLegs;

    public static IReadOnlyList<Leg> Legs { get; } =
        [.. LevelLegs.All, .. MapLegs.All, .. AccountLegs.All, .. ShopLegs.All, .. EventLegs.All, .. SocialLegs.All];

    /// <summary>Walks all legs, and then names the registered screens and modals that are on no picture.</summary>
    /// <returns>
    /// The number of faults: those of <see cref="Walk(IEnumerable{Leg})"/>, and views that were missed for no known reason.
    /// </returns>
    public int WalkAll()
    {
        int faults = Walk(Legs);
        foreach (string view in _registeredViews.Except(_photographer.SeenViews))
        {
            log.WriteLine($"Not seen: {view} ({s_unreachable.GetValueOrDefault(view, "no leg leads to it")})");
            faults += s_unreachable.ContainsKey(view) ? 0 : 1;
        }

        return faults;
    }

    /// <returns>The number of faults: legs that did not reach their end, and lines of the layout report.</returns>
    public int Walk(IEnumerable<Leg> legs)
    {
        if (folder is not null)
            Directory.CreateDirectory(folder);

        foreach (Leg leg in legs)
            Walk(leg);

        IReadOnlyCollection<string> lines = _photographer.Layout?.Lines ?? [];
        foreach (string line in lines)
            log.WriteLine(line);

        log.WriteLine($"{_photographer.PictureCount} views of {_photographer.SeenViews.Count} screens and modals, "
            + $"{lines.Count} layout faults, {_failedLegs} failed legs");
        return lines.Count + _failedLegs;
    }

    private void Walk(Leg leg)
    {
        _photographer.LegName = leg.Name;
        try
        {
            using var journey = new Journey(leg.Start with { Zone = TimeZoneInfo.Utc, Watcher = _photographer });
            if (_registeredViews.Count == 0)
                TakeStock(journey);

            leg.Walk(journey);

            // What the last step has opened is still to be seen.
            journey.Run(1);
        }
        catch (Exception failure)
        {
            _failedLegs++;
            log.WriteLine($"The leg '{leg.Name}' failed: {(failure is JourneyException ? failure.Message : failure)}");
        }
    }

    private void TakeStock(Journey journey)
    {
        var modals = (ModalsBuilder)journey.Resolve<IModalsBuilder>();
        var screens = (ScreensBuilder)journey.Resolve<IScreensBuilder>();
        _registeredViews.UnionWith(Enum.GetValues<ModalsType>().Where(modals.IsRegistered).Select(static type => $"{type}"));
        _registeredViews.UnionWith(Enum.GetValues<ScreenType>().Where(screens.IsRegistered).Select(static type => $"{type}"));
        _photographer.Layout!.CheckAllTexts();
    }
}
