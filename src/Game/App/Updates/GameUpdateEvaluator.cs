/*
 * Compares the installed version with the configuration rows for this platform and picks a forced
 * message, an optional one or none. Evaluate must run first: it stores the chosen message in
 * _method and the newest row in _target. ShowUpdateDialog then shows that message, and its buttons
 * lead to UpdateApp, which opens the address from the same row.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Engine.Devices;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.App.Updates;

/// <summary>Decides whether the player is offered a newer version, or can't go on without it.</summary>
public sealed partial class GameUpdateEvaluator(IContext context)
{
    private const string TitleId = "GENERIC_UPDATE_TITLE";
    /// <summary>
    /// The number that the dialog's callback receives when the player presses OK.
    /// </summary>
    private const int OkButton = 1;

    private static readonly ProcessValue<Dictionary<string, Version>> s_parsedVersionCache =
        ProcessValue<Dictionary<string, Version>>.MadeBy(static () => []);

    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly GenericModalFactory _genericFactory = context.Resolve<GenericModalFactory>();
    private readonly ILocalizationManager _localizationManager = context.Resolve<ILocalizationManager>();
    /// <summary>
    /// The row of the latest version, which supplies the message texts and the address even when
    /// the required version comes from another row.
    /// </summary>
    private GameUpdateConfig? _target;
    /// <summary>
    /// Null when no update is called for, in which case ShowUpdateDialog does nothing.
    /// </summary>
    private Action? _method;
    private Action? _finalizer;

    [GeneratedRegex(@"[0-9]+\.[0-9]+(\.[0-9]+)?(\.[0-9]+)?", RegexOptions.CultureInvariant)]
    private static partial Regex VersionPattern { get; }

    /// <summary>Chooses the message; true when there is one to show.</summary>
    public bool Evaluate()
    {
        // Cleared first, so that an early return can't leave the message of a previous evaluation
        // behind.
        _method = null;
        // Null means there is no configuration at all. Rows that merely don't match the platform
        // give an empty list, which ends in false without this error.
        if (GetAppVersionsArray(_config.Get<GameUpdateConfig>()) is not { } versions)
        {
            QzvDebug.LogError(LogCat.General, "AppVersionArray is null in GameUpdateEvaluator");
            return false;
        }

        Version? installed = ParseVersion(PlatformUtil.GetAppVersion(), null);
        AppVersion? latest = versions.LastOrDefault();
        // Taken from the newest row that states a requirement, which need not be the highest
        // requirement. With rows 1.8 (requires 1.5) and 2.0 (requires nothing), the result is 1.5.
        Version? required = versions.LastOrDefault(static version => version.Required is not null)?.Required;
        _target = latest?.Config;

        // The forced case is tested first, because a version below the required one is usually
        // below the latest too. With 1.5 required and 2.0 latest, 1.4 is forced, 1.6 gets the
        // offer and 2.0 gets nothing.
        if (IsBelow(installed, required))
            _method = ShowForcedUpdate;
        else if (IsBelow(installed, latest?.Current))
            _method = ShowOptionalUpdate;

        return _method is not null && _target is not null;
    }

    /// <summary>Shows the chosen message. The finalizer runs only if the update is optional.</summary>
    public void ShowUpdateDialog(Action? finalizer)
    {
        // Kept in a field because _method takes no arguments; the optional dialog reads it when a
        // button is pressed.
        _finalizer = finalizer;
        _method?.Invoke();
    }

    /// <summary>Opens the page where the new version is found.</summary>
    public void UpdateApp()
    {
        if (_target?.Updateurl is { Length: > 0 } address)
            OtherPrograms.Open(address);
        else
            EngineLog.Error("no config was selected for update, bypassing..");
    }

    // An unknown version is never too old.
    private static bool IsBelow(Version? installed, Version? wanted) =>
        installed is not null && wanted is not null && installed < wanted;

    /// <summary>
    /// The dialog stays open after OK, so a player who returns from the update page still can't go
    /// on. The finalizer is not called here.
    /// </summary>
    private void ShowForcedUpdate() => _genericFactory.ShowWithOkButtonOnly(
        _localizationManager.getLocalizedText(TitleId),
        _localizationManager.getLocalizedText(_target?.ForceUpdateMessage ?? ""),
        _ => UpdateApp(),
        autocloseOnOk: false);

    private void ShowOptionalUpdate() => _genericFactory.ShowWithOkCloseButton(
        _localizationManager.getLocalizedText(TitleId),
        _localizationManager.getLocalizedText(_target?.SimpleUpdateMessage ?? ""),
        button =>
        {
            // Any other button only declines the update; the finalizer below runs either way.
            if (button == OkButton)
                UpdateApp();

            _finalizer.SafeInvoke();
        },
        autocloseOnOk: true);

    /// <summary>Parses the first version in a string. A missing component sorts lower than 0.</summary>
    [return: NotNullIfNotNull(nameof(@default))]
    public static Version? ParseVersion(string? source, Version? @default)
    {
        // A row without a version text ends here, gets null from GetAppVersionsArray and sorts
        // before the others.
        if (string.IsNullOrEmpty(source))
        {
            QzvDebug.LogError(LogCat.General, "can't parse empty app version string");
            return @default;
        }

        if (s_parsedVersionCache.Value.TryGetValue(source, out Version? known))
            return known;

        // Missing parts are -1 in Version, so "1.4" becomes a version lower than "1.4.0".
        if (!Version.TryParse(VersionPattern.Match(source).Value, out Version? parsed))
        {
            QzvDebug.LogError(LogCat.General, "can't find app version, using default");
            return @default;
        }

        return s_parsedVersionCache.Value[source] = parsed;
    }

    /// <summary>The rows for this kind of device, the latest version last; rows without one come first.</summary>
    public static List<AppVersion>? GetAppVersionsArray(IDictionary<string, GameUpdateConfig>? configContainer) =>
        configContainer?
            .Where(static row => row.Key.Contains(PlatformUtil.GetPlatform(), StringComparison.OrdinalIgnoreCase))
            .Select(static row => new AppVersion(
                ParseVersion(row.Value.LastVersion, null),
                ParseVersion(row.Value.MinRequiredVersion, null),
                row.Value))
            .OrderBy(static version => version.Current)
            .ToList();
}
