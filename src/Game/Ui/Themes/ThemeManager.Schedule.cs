/*
 * Works out from the config and the clock which themes run now, and loads their definitions. A
 * config update enters through SetupThemeConfig, whose async part replaces the config tables, then
 * loads the themes that ShouldBeEnabled accepts, one after another. Start times come from
 * SchedulableConfigUtils, which is handed this manager, so the timeline methods answer from the
 * tables of the latest rebuild. GetBundlesToPredownload reads the same tables, but also takes in
 * themes whose download window is open.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Meta.GameEvents.Schedules;

namespace Tilewind.Ui.Themes;

public sealed partial class ThemeManager
{
    public const string ThemeDefinitionName = "_theme_definition";

    private static readonly IReadOnlySet<Type> s_requiredConfigs =
        new HashSet<Type> { typeof(ThemeConfig), typeof(ThemeMetaConfig) };

    private IDictionary<string, ThemeConfig> _themeConfig = new Dictionary<string, ThemeConfig>();
    private ThemeMetaConfig _themeMetaConfig;
    /// <summary>
    /// Set in the same rebuild as _themeConfig, so the sum and the rows it comes from belong
    /// together.
    /// </summary>
    private int _totalRelativeDuration;
    private int _rebuilds;

    public int TotalRelativeDuration => _totalRelativeDuration;

    public void Subscribe()
    {
        // Without this, a second call would add the handler twice and each update would rebuild
        // twice.
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupThemeConfig;
        bundlesBackgroundDownloaderManager.RegisterProvider(this);
    }

    public void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupThemeConfig;
        bundlesBackgroundDownloaderManager.UnregisterProvider(this);
    }

    public void SetupThemeConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs) =>
        SetupThemeConfigAsync(config, updatedConfigs).Forget();

    public DateTime GetCurrentUtcDateTime() => _timeManager.GetCurrentDateTime();

    /// <summary>
    /// Only smaller indexes count: with relative themes 1, 2 and 3 lasting 7, 5 and 4 days, index 3
    /// gives 12 and index 1 gives 0.
    /// </summary>
    public int GetTotalPrecedingDuration(int relativeSortIndex) => _themeConfig.Values
        .Where(theme => IsRelative(theme) && theme.RelativeSortIndex < relativeSortIndex)
        .Sum(static theme => theme.DurationInDays);

    public DateTime GetRelativeTimelineStart()
    {
        (int hour, int minute) = GetUtcHourAndMinuteToStart();
        // Takes only the date from the config day, and the time from the hour and minute settings.
        // The exception is of the type that GetLastStart catches.
        return _themeMetaConfig.RelativeTimelineStart is { } day
            ? new DateTime(day.Year, day.Month, day.Day, hour, minute, 0, DateTimeKind.Utc)
            : throw new ArgumentException("The themes have no RelativeTimelineStart");
    }

    public (int Hour, int Minute) GetUtcHourAndMinuteToStart() =>
        (_themeMetaConfig.UtcHourToStart, _themeMetaConfig.UtcMinuteToStart);

    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        DateTime now = GetCurrentUtcDateTime();
        var wanted = new List<BackgroundDownloadData>();
        foreach ((string uid, ThemeConfig theme) in _themeConfig)
        {
            if (GetLastStart(theme) is not { } start)
                continue;

            // Both ends count: a start on the 10th with a window of 3 days and a duration of 7 is
            // wanted from the 7th to the 17th.
            bool isSoon = start.AddDays(-theme.DownloadWindowInDays) <= now && now <= start.AddDays(theme.DurationInDays);
            BundleInfo? bundle = isSoon ? _bundleInfoProvider.GetBundleFromAsset(uid + ThemeDefinitionName, logError: true) : null;
            if (bundle is { Bundlename.Length: > 0 })
                wanted.Add(new BackgroundDownloadData(bundle.Bundlename, BackgroundDownloadPriority.Low));
        }

        return wanted.Count > 0 ? wanted : null;
    }

    public bool ShouldBeEnabled(string name, ThemeConfig theme)
    {
        if (GetLastStart(theme) is not { } start)
            return false;

        DateTime now = GetCurrentUtcDateTime();
        // Unlike the download check, both ends are left out here, so a theme is not yet enabled at
        // the very moment of its start.
        bool hasBegun = start < now && start.AddDays(-theme.DownloadWindowInDays) < now;
        return hasBegun && now < start.AddDays(theme.DurationInDays) && _bundleManager.ContainsAsset(name);
    }

    private static bool IsRelative(ThemeConfig theme) => SchedulableConfigUtils.TypeOf(theme) == SchedulingType.Relative;

    /// <summary>Null for a row whose times can't be worked out; it must not keep the others from showing.</summary>
    private DateTime? GetLastStart(ThemeConfig theme)
    {
        try
        {
            DateTime start = SchedulableConfigUtils.GetLastStartTime(theme, this);
            // MinValue stands for no start. Passing it on would make AddDays with a negative
            // window throw in the callers, outside this try.
            return start == DateTime.MinValue ? null : start;
        }
        catch (ArgumentException mistake)
        {
            EngineLog.Exception(mistake);
            return null;
        }
    }

    /// <summary>A later call takes over from one that still loads.</summary>
    private async Task SetupThemeConfigAsync(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Null skips this test and forces a rebuild.
        if (updatedConfigs is not null && !updatedConfigs.Overlaps(s_requiredConfigs))
            return;

        // If run 1 still awaits a load when run 2 begins, it finds 1 != 2 afterwards and leaves
        // before it adds to the list that run 2 has cleared.
        int rebuild = ++_rebuilds;
        _themeDefinitions.Clear();
        _themeMetaConfig = config.TryGetDefaultFromDictionary<ThemeMetaConfig>();
        _themeConfig = config.Get<ThemeConfig>() ?? new Dictionary<string, ThemeConfig>();
        _totalRelativeDuration = _themeConfig.Values.Where(IsRelative).Sum(static theme => theme.DurationInDays);
        // The loop lives on across awaits, so it walks a copy that a change to the dictionary
        // can't break.
        foreach (ThemeConfig theme in _themeConfig.Values.ToArray())
        {
            string name = theme.Uid + ThemeDefinitionName;
            if (!ShouldBeEnabled(name, theme))
                continue;

            IAssetLoaded<ThemeDefinition>? asset = await _assetsManager.LoadAsync<ThemeDefinition>(name);
            if (rebuild != _rebuilds)
                return;

            ThemeDefinition definition =
                asset?.Get() ?? throw new InvalidOperationException("The theme can't be loaded: " + name);
            definition.LockItemUid = theme.Uid;
            _themeDefinitions.Add(definition);
            OnThemeUnlocked();
        }
    }
}
