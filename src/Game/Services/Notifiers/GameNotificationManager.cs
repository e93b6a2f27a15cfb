/*
 * Creates the notifiers, wires them into sums and hands them out by type, name, event uid or a
 * getter of their own. The constructor builds the sums over the same objects that the getters
 * return, so a count set through a getter shows up in the sums that contain it. Init then connects
 * the notifiers that follow messages or the help desk and raises OnInitialized last. DeInit
 * removes the message listeners and then the links between the notifiers.
 */
using System.Runtime.InteropServices;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;

namespace Tilewind.Services.Notifiers;

/// <summary>Owns the counts behind all badges. A feature sets its count, a <see cref="NotifierWidget"/> shows it.</summary>
/// <remarks>
/// The notifiers exist from the start, so a feature may set its count before <see cref="Init"/>, which connects those that
/// follow messages. A restart of the game calls <see cref="DeInit"/> and makes a new manager.
/// </remarks>
public sealed class GameNotificationManager
{
    public const string SettingsNotifierName = "Settings";

    /// <summary>
    /// Filled by the Register methods in the constructor and not changed afterwards. A notifier can
    /// be an entry here and also part of a sum, as the help desk notifier is.
    /// </summary>
    private readonly Dictionary<NotifierType, INotifierStatus> _notifiersByType = [];
    private readonly Dictionary<string, BaseNotifier> _namedNotifiers = new() { [SettingsNotifierName] = new() };
    /// <summary>
    /// This and the next two dictionaries are keyed by event uid and filled on demand, so a feature
    /// and a badge that ask for the same uid share one notifier. Their notifiers are not part of a
    /// registered sum.
    /// </summary>
    private readonly Dictionary<string, BaseNotifier> _raceEventNotifiers = [];
    private readonly Dictionary<string, BaseNotifier> _royaleEventNotifiers = [];
    private readonly Dictionary<string, BaseNotifier> _teamCoopEventNotifiers = [];

    /// <summary>Those that listen to messages.</summary>
    private readonly List<BaseNotifier> _allBaseNotifiers = [];

    /// <summary>
    /// Holds a notifier for each enum value. Field initializers run before the constructor body, so
    /// RegisterLeaderboards can look them up by key.
    /// </summary>
    private readonly Dictionary<LeaderboardNotifier.NotifierType, LeaderboardNotifier> _leaderboardNotifiers =
        Enum.GetValues<LeaderboardNotifier.NotifierType>()
            .ToDictionary(static type => type, static type => new LeaderboardNotifier(type));

    private readonly BadgeQuestCompletionNotifier _badgeQuestNotifier = new();
    private readonly HelpDeskNotifier _helpDeskNotifier = new();
    private readonly BaseNotifier _dailyTriviaNotifier = new();
    private readonly BaseNotifier _dailyLoginNotifier = new();
    private readonly BaseNotifier _dailyTaskNotifier = new();
    private readonly BaseNotifier _basketNotifier = new();
    private readonly BaseNotifier _triviaChallengeNotifier = new();
    private readonly BaseNotifier _chatNotifier = new();
    private readonly BaseNotifier _iceBreakerNotifier = new();
    private readonly BaseNotifier _collectionNotifier = new();
    private readonly BaseNotifier _storyNotifier = new();
    private readonly BaseNotifier _scenesNotifier = new();

    /// <summary>
    /// The order of these calls is free: they read fields that are already set, and none looks up
    /// what another has registered.
    /// </summary>
    public GameNotificationManager()
    {
        RegisterLeaderboards();
        RegisterFeatures();
        RegisterMenu();
    }

    public event Action? OnInitialized;

    public bool IsInitialized { get; private set; }

    public void Init(IContext context)
    {
        // Lets Init run again without listing a notifier twice. The Init methods of the listed
        // notifiers likewise drop their old listeners first.
        _allBaseNotifiers.Clear();
        _badgeQuestNotifier.Init(context);
        _allBaseNotifiers.Add(_badgeQuestNotifier);
        // Called for its side effect: GetOrAdd stores the notifier. One that a feature asked for
        // earlier is kept together with its count.
        foreach (RaceEvent race in context.Resolve<IRaceEventManager>().GetAllEvents())
            GetRaceEventNotifier(race.Uid);

        foreach (RoyaleEvent royale in context.Resolve<IRoyaleEventManager>().GetAllEvents())
            GetRoyaleEventNotifier(royale.Uid);

        foreach (LeaderboardNotifier notifier in _leaderboardNotifiers.Values)
        {
            notifier.Init(context);
            _allBaseNotifiers.Add(notifier);
        }

        // Not awaited, so OnInitialized can be raised while the first unread count is still being
        // fetched; the badge follows when it arrives. This notifier is not in _allBaseNotifiers,
        // as it uses a handler of the help desk and not messages.
        _helpDeskNotifier.Init(context).Forget();
        // Set before the event, so that a listener that checks the flag already sees true.
        IsInitialized = true;
        OnInitialized?.Invoke();
    }

    public void DeInit()
    {
        _allBaseNotifiers.ForEach(static notifier => notifier.DeInit());
        _allBaseNotifiers.Clear();
        // Makes the sums let go of their dependencies and the help desk notifier give up its
        // handler. For a plain BaseNotifier the call does nothing.
        foreach (INotifierStatus notifier in _notifiersByType.Values)
            notifier.ResetNotifiersActions();
    }

    /// <summary>For a type without a notifier, returns a new, empty one.</summary>
    public INotifierStatus GetNotifierByType(NotifierType type) => _notifiersByType.GetValueOrDefault(type) ?? new BaseNotifier();

    /// <summary>For an unknown name, logs an error and returns a new, empty notifier.</summary>
    public BaseNotifier GetNamedNotifier(string name)
    {
        if (_namedNotifiers.TryGetValue(name, out BaseNotifier? notifier))
            return notifier;

        QzvDebug.LogError(LogCat.Notification, $"Couldn't find named notifier: {name} ");
        return new BaseNotifier();
    }

    public BaseNotifier GetRaceEventNotifier(string eventUid) => GetOrAdd(_raceEventNotifiers, eventUid);

    public BaseNotifier GetRoyaleEventNotifier(string eventUid) => GetOrAdd(_royaleEventNotifiers, eventUid);

    public BaseNotifier GetTeamCoopEventNotifier(string eventUid) => GetOrAdd(_teamCoopEventNotifiers, eventUid);

    /// <summary>
    /// Throws just for a number outside the enum, such as 5, because the dictionary has an entry
    /// for each defined value.
    /// </summary>
    public LeaderboardNotifier GetLeaderboardNotifier(LeaderboardNotifier.NotifierType type) =>
        _leaderboardNotifiers.GetValueOrDefault(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, null);

    /// <summary>Returns null for a category without a badge.</summary>
    public INotifierStatus? GetNotifierByStoreCategory(string? categoryUid) => categoryUid switch
    {
        "featured" => _notifiersByType[NotifierType.FeaturedStore],
        "regular" => _notifiersByType[NotifierType.CoinsStore],
        _ => null,
    };

    public BadgeQuestCompletionNotifier GetBadgeQuestNotifier() => _badgeQuestNotifier;

    public BaseNotifier GetTriviaChallengeNotifier() => _triviaChallengeNotifier;

    public BaseNotifier GetDailyTriviaNotifier() => _dailyTriviaNotifier;

    public BaseNotifier GetDailyLoginNotifier() => _dailyLoginNotifier;

    public BaseNotifier GetDailyTaskNotifier() => _dailyTaskNotifier;

    public BaseNotifier GetBasketNotifier() => _basketNotifier;

    public HelpDeskNotifier GetHelpDeskNotifier() => _helpDeskNotifier;

    public BaseNotifier GetChatNotifier() => _chatNotifier;

    public BaseNotifier GetIceBreakerNotifier() => _iceBreakerNotifier;

    public BaseNotifier GetCollectionNotifier() => _collectionNotifier;

    public BaseNotifier GetStoryNotifier() => _storyNotifier;

    public BaseNotifier GetScenesNotifier() => _scenesNotifier;

    /// <summary>
    /// A single lookup both reads and adds: the reference points at the slot for the uid, which
    /// holds null if the uid is new, and ??= fills it. Such a reference is valid only until the
    /// dictionary gains or loses an entry, so it must not be kept beyond this expression.
    /// </summary>
    private static BaseNotifier GetOrAdd(Dictionary<string, BaseNotifier> notifiers, string eventUid) =>
        CollectionsMarshal.GetValueRefOrAddDefault(notifiers, eventUid, out _) ??= new BaseNotifier();

    private void RegisterLeaderboards()
    {
        INotifierStatus teams = RegisterSum(
            NotifierType.TeamsLeaderboardsNotifier,
            _leaderboardNotifiers[LeaderboardNotifier.NotifierType.TeamsWorld],
            _leaderboardNotifiers[LeaderboardNotifier.NotifierType.TeamsCountry]);
        INotifierStatus players = RegisterSum(
            NotifierType.PlayerLeaderboardsNotifier,
            _leaderboardNotifiers[LeaderboardNotifier.NotifierType.PlayersWorld],
            _leaderboardNotifiers[LeaderboardNotifier.NotifierType.PlayersCountry]);
        INotifierStatus weekly = RegisterSum(
            NotifierType.WeeklyLeaderboardsNotifier, _leaderboardNotifiers[LeaderboardNotifier.NotifierType.PlayersWeekly]);
        // Adds the three sums, not the five notifiers, so a single change updates its group and
        // the total. For example, TeamsWorld at 1 and PlayersWeekly at 1 give teams 1, players 0,
        // weekly 1 and a total of 2.
        RegisterSum(NotifierType.AllLeaderboardsNotifier, teams, players, weekly);
    }

    private void RegisterFeatures()
    {
        _notifiersByType[NotifierType.CollectionNotifier] = _collectionNotifier;
        _notifiersByType[NotifierType.StoryNotifier] = _storyNotifier;
        _notifiersByType[NotifierType.ScenesNotifier] = _scenesNotifier;
        _notifiersByType[NotifierType.FacebookNotifier] = new BaseNotifier();
        _notifiersByType[NotifierType.InstagramNotifier] = new BaseNotifier();
        _notifiersByType[NotifierType.HelpDeskNotifier] = _helpDeskNotifier;
        _notifiersByType[NotifierType.TriviaChallengeNotifier] = _triviaChallengeNotifier;
        _notifiersByType[NotifierType.SettingsNotifier] = _namedNotifiers[SettingsNotifierName];
        _notifiersByType[NotifierType.DailyTasksNotifier] = _dailyTaskNotifier;
        _notifiersByType[NotifierType.DailyLoginNotifier] = _dailyLoginNotifier;
        // GetNotifierByStoreCategory indexes this entry and the next without a check, so both must
        // be registered here. With 2 in the basket and 1 for the trivia, these two show 2 and 1,
        // while the Store sum made in RegisterMenu shows 3.
        RegisterSum(NotifierType.FeaturedStore, _basketNotifier);
        RegisterSum(NotifierType.CoinsStore, _dailyTriviaNotifier);
    }

    /// <summary>
    /// The inner sums are arguments, so they are registered before the menu that contains them. The
    /// trivia and the basket reach the menu through the Store sum; listing them here as well would
    /// count them twice.
    /// </summary>
    private void RegisterMenu() => RegisterSum(
        NotifierType.HudMenu,
        RegisterSum(NotifierType.PassportNotifier, _badgeQuestNotifier),
        RegisterSum(NotifierType.ZazevovozizNotifier),
        _helpDeskNotifier,
        _triviaChallengeNotifier,
        _namedNotifiers[SettingsNotifierName],
        RegisterSum(NotifierType.Store, _dailyTriviaNotifier, _basketNotifier));

    /// <summary>
    /// Returns the stored sum so that calls can be nested. Use a type once: a second call would
    /// replace the entry, while the first sum would stay subscribed to its dependencies and out of
    /// reach of DeInit.
    /// </summary>
    private INotifierStatus RegisterSum(NotifierType type, params ReadOnlySpan<INotifierStatus> dependencies) =>
        _notifiersByType[type] = new BaseNotifierAggregator(dependencies);
}
