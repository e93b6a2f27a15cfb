/*
 * Maps action names to factories and runs the action it finds. A static table of pairs feeds a
 * dictionary keyed by lower-case name; GetAction looks a name up and creates the action, and
 * ExecuteActionAsync runs it. Creating needs no context, but running uses the one held between
 * InitializeByContext and ReleaseByContext. Failures in both steps go to the log.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Purchases;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Runs what configuration rows and links ask for by name. Names match in any case.</summary>
public sealed class SimpleActionController : IContextInitializable, IContextReleasable
{
    /// <summary>
    /// A new action needs a pair here. This field must stay above s_factoryByUid, because static
    /// fields are initialized in the order they are written.
    /// </summary>
    private static readonly IHandlerFactory[] s_factoryPairs =
    [
        new Pair<ShowScreenAction>("ShowScreen"),
        new Pair<ShowDialogAction>("ShowDialog"),
        new Pair<OpenSettingsModal>("OpenSettingsModal"),
        new Pair<OpenGameEventModal>("OpenGameEventModal"),
        new Pair<OpenBasketModal>("open_basket"),
        new Pair<OpenStoreModal>("open_store"),
        new Pair<OpenEndlessTreasureModal>("open_treasure"),
        new Pair<OpenDailyTriviaModal>("notify_daily_trivia"),
        new Pair<OpenChallengeModal>("ChallengeModal"),
        new Pair<OpenPassportModal>("passport"),
        new Pair<OpenWeeklyLeaderboardModal>("weekly_leaderboard"),
        new Pair<ShowPromotionAction>("show_promotion"),
        new Pair<OpenExternal>("OpenExternal"),
        new Pair<OpenFacebook>("OpenFacebook"),
        new Pair<OpenFacebookGroup>("OpenFacebookGroup"),
        new Pair<OpenInstagram>("OpenInstagram"),
        new Pair<IAMReward>("give_reward"),
        new Pair<IAMRewardViaPopup>("give_reward_via_popup"),
        new Pair<IAPPurchaseAction>("purchase_item"),
        new Pair<LoginThirdParty>("login_third_party"),
        new Pair<OpenDeduriPerksInfoModal>("open_deduri_perks_info_modal"),
        new Pair<ContinueLevelFlowAction>("continue_level_flow"),
        new Pair<OpenTeamCoopEventMainModal>("TeamCoopEventMainModal"),
        new Pair<OpenTeamVsTeamEventMainModal>("TeamVsTeamEventMainModal"),
        new Pair<OpenLeaderboardModal>("LeaderboardModal"),
    ];

    /// <summary>
    /// ToDictionary throws on a repeated key, so two names that differ only in case, such as
    /// "passport" and "Passport", would make the whole class fail to initialize.
    /// </summary>
    private static readonly Dictionary<string, IHandlerFactory> s_factoryByUid =
        s_factoryPairs.ToDictionary(static pair => pair.ActionName.ToLowerInvariant());

    private IContext? _context;

    /// <summary>
    /// Has no type parameter, so that pairs of different action types fit in one array and one
    /// dictionary.
    /// </summary>
    private interface IHandlerFactory
    {
        string ActionName { get; }

        Type ActionType { get; }

        ISimpleAction Get();
    }

    /// <summary>
    /// Gives the names in table order and in their written case, not as the lower-case keys.
    /// </summary>
    public static IEnumerable<string> ActionNames => s_factoryPairs.Select(static pair => pair.ActionName);

    /// <summary>Returns a new action of this name, or null when there is none.</summary>
    /// <param name="action">The name of the action.</param>
    /// <param name="useFallback">Takes an unknown name as the name of a modal, for <see cref="OpenGenericModal"/>.</param>
    public static ISimpleAction? GetAction(string? action, bool useFallback)
    {
        try
        {
            // Thrown inside the try, so a null name is logged and gives null, just as a failing
            // constructor does.
            ArgumentNullException.ThrowIfNull(action);
            // With the fallback, a name that is neither an action nor a modal still yields an
            // OpenGenericModal, whose CanBeExecuted then returns false.
            return s_factoryByUid.GetValueOrDefault(action.ToLowerInvariant())?.Get()
                ?? (useFallback ? OpenGenericModal.For(action) : null);
        }
        catch (Exception failure)
        {
            LogFailure(action, failure);
            return null;
        }
    }

    public void InitializeByContext(IContext context) => _context = context;

    public void ReleaseByContext(IContext context) => _context = null;

    /// <summary>
    /// Completes when the action is done. An unknown name does nothing; a failure is logged, and the caller goes on.
    /// </summary>
    public async Task ExecuteActionAsync(string? action, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (GetAction(action, useFallback: false) is not { } found)
            return;

        try
        {
            // The throw sits inside the try, so a call before initialization or after release is
            // logged and does not reach the caller.
            await found.ExecuteAsync(_context ?? throw new InvalidOperationException("The game is not running"), actionParams);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // Cancellation is filtered out above and reaches the awaiting caller unlogged.
            LogFailure(action, failure);
        }
    }

    private static void LogFailure(string? action, Exception failure)
    {
        // Lists the class names, counted from 1 in table order, so the first entry reads "1:
        // ShowScreenAction".
        string handlers = string.Join('\n', s_factoryPairs.Select(static (pair, i) => $"{i + 1}: {pair.ActionType.Name}"));
        QzvDebug.LogError(
            LogCat.SimpleAction, $"while executing action {action} with handlers:\n{handlers}\nexception:\n{failure.ToText()}");
    }

    /// <summary>
    /// The new() constraint keeps out actions that need an argument, such as OpenGenericModal,
    /// which is built from a modal name.
    /// </summary>
    private sealed class Pair<T>(string actionName) : IHandlerFactory
        where T : ISimpleAction, new()
    {
        public string ActionName => actionName;

        public Type ActionType => typeof(T);

        public ISimpleAction Get() => new T();
    }
}
