using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Testers.Mocks;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Testers;

/// <summary>
/// The state shared by the checks of one run: the tables, the reporting of errors and progress, and the verdict.
/// </summary>
internal sealed class ConfigInspection(IConfig config, ILocalizationManager localization, Action<float, string> reportProgress)
{
    private readonly ExpressionChecker _compiler = new();

    // The services that a test has no use for are absent.
    private readonly LuaManager _luaManager = new(new NamedObjects(
        MockPlayer.Create(),
        new MockLocationManager(),
        new FakeLivesLuaBindings(),
        AccountManager: null!,
        new MessageDispatcher(),
        PromotionManager: null!,
        BundleManager: null!,
        TimeManager: null!,
        DailyTriviaManager: null!,
        EndlessTreasureManager: null,
        EpisodeTaskManager: null!));

    /// <summary>False once any error has been reported.</summary>
    public bool Success { get; private set; } = true;

    public static bool IsEmpty([NotNullWhen(false)] string? text) => string.IsNullOrEmpty(text);

    public static bool IsEmpty<T>([NotNullWhen(false)] List<T>? list) => list is not { Count: > 0 };

    /// <summary>A table that the configuration lacks reads as empty.</summary>
    public IDictionary<string, T> Table<T>() => config.Get<T>() ?? new Dictionary<string, T>();

    public void LogError(string message)
    {
        Success = false;
        EngineLog.Error(message);
    }

    /// <summary>Reports <paramref name="message"/> if the rule is broken.</summary>
    public void Forbid(bool isBroken, string message)
    {
        if (isBroken)
            LogError(message);
    }

    public bool IsText(string textId) => localization.ContainsLocalizableText(textId);

    /// <summary>Looks a text id up, so that the localisation reports it if it is missing. An empty id is not an error.</summary>
    public void LookUp(string? textId)
    {
        if (string.IsNullOrWhiteSpace(textId))
            return;

        localization.getLocalizedText(textId);
        Success &= IsText(textId);
    }

    /// <summary>Reports a condition that does not compile, or that fails for a blank player.</summary>
    /// <remarks>Reaching something that the mock player or an absent service does not provide is no error.</remarks>
    public void ValidateLua(string condition, string subject)
    {
        string? error = _compiler.FindError(condition) ?? _luaManager.FindFailure(condition) switch
        {
            null or NotImplementedException or NullReferenceException => null,
            var failure => failure.ToString(),
        };
        if (error is not null)
            LogError($"{subject} Condition:{condition} \n error {error}");
    }

    public void ReportProgress(float share, string tableName) => reportProgress(share, tableName);

    /// <summary>Announces a table, then applies the rules to one row a step.</summary>
    public IEnumerable<CheckStep> Check<T>(string tableName, Action<T> rules)
    {
        Announce(tableName);
        foreach (CheckStep step in Walk(tableName, rules))
            yield return step;
    }

    /// <summary>Applies the rules to one row a step and reports the progress.</summary>
    public IEnumerable<CheckStep> Walk<T>(string tableName, Action<T> rules)
    {
        IDictionary<string, T> table = Table<T>();
        float done = 0;
        foreach ((_, T row) in table)
        {
            rules(row);
            reportProgress(done++ / table.Count, tableName);
            yield return default;
        }
    }

    public static void Announce(string tableName) => EngineLog.Warning($"Checking {tableName}");
}
