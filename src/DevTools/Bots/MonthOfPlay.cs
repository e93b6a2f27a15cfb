using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Plays day after day, as a curious player would, and checks each day's outcome.</summary>
/// <remarks>
/// <para>
/// Every day has a start, some levels, the tasks that the stars pay for, and a look at each side button and tab. On some days
/// the game is killed, is offline or meets a failing server. A <see cref="Beginner"/> plays the levels move by move, and buys
/// more moves once in an attempt that comes close. Late in the month the player also pays money, except with an even seed.
/// </para>
/// <para>
/// In some nights the window stays open or is minimised, or the computer sleeps, once for <see cref="DaysAway"/>. Whatever the
/// map then shows must be what it shows after a restart, which <see cref="RestartComparison"/> checks each morning and whenever
/// events change.
/// </para>
/// </remarks>
internal sealed class MonthOfPlay : IDisposable
{
    private const string FirstCardSet = "collection_set_1";
    private const int MostPopups = 3;
    private const int AttemptsPerDay = 6;
    private const int MovesPrice = 900;
    private const int LastFreeDay = 20;
    private const int FullMonthDays = 30;
    private const int TouchesPerVisit = 6;
    private const double MostMemoryGrowth = 1.2;

    /// <summary>From the evening of <see cref="LastDayBeforeTrip"/> on, the computer sleeps that long.</summary>
    private const int DaysAway = 9;

    private const int LastDayBeforeTrip = 19;
    private const double SecondsAroundBoundary = 30;

    /// <summary>The hours at which offers, gifts and events begin and end, in UTC.</summary>
    private static readonly int[] s_boundaryHours = [0, 8];

    private static readonly string[] s_tabs = ["CardsTab", "RanksTab", "TeamTab", "JournalTab", "ProfileButton", "CoinsButton"];
    private static readonly Fault[] s_serverFaults = [Fault.Http500, Fault.AnswerLost, Fault.EndedSession, Fault.CutAnswer];

    /// <summary>
    /// The errors that the game logs for a failed call. They are allowed on the days on which calls are made to fail.
    /// </summary>
    private static readonly string[] s_failedCallErrors =
        ["BC Manager failed", "] exception. ErrorCode", "Failed to fetch "];

    private readonly BotFindings _findings;
    private readonly TextWriter _log;
    private readonly bool _isNewPlayer;

    /// <summary>True for a player who closes whatever comes up, and never looks for a reward.</summary>
    private readonly bool _declines;

    private readonly bool _paysMoney;
    private readonly Random _random;
    private readonly Journey _journey;
    private readonly BotHand _hand;
    private readonly Wayfinder _wayfinder;
    private readonly CoinLedger _ledger;
    private readonly PrizeCheck _prizes;
    private readonly PopupCounter _popups;
    private readonly RestartComparison _restart;
    private readonly EventPlan _plan;
    private readonly OfferPlan _offers;
    private readonly CountdownCheck _countdowns;
    private readonly ReminderCheck _reminders;
    private readonly SortedSet<string> _seenModals = new(StringComparer.Ordinal);
    private readonly List<long> _memoryByDay = [];
    private readonly EventDiary _events;
    private int _day;
    private int _attempts;
    private int _losses;
    private int _closeLosses;
    private int _movesBought;
    private bool _hasWonAllLevels;

    /// <param name="seed">The same seed gives the same play.</param>
    /// <param name="findings">Receives the faults.</param>
    /// <param name="log">Receives a line for each day, and a summary.</param>
    /// <param name="levelsWon">
    /// A player who has won levels already knows the tutorials, and ends each level with one move. With every other seed, such a
    /// player closes all modals and collects nothing.
    /// </param>
    public MonthOfPlay(int seed, BotFindings findings, TextWriter log, int levelsWon = 0)
    {
        _isNewPlayer = levelsWon == 0;
        _declines = !_isNewPlayer && (seed + levelsWon) % 2 == 0;
        _findings = findings;
        _log = log;
        _paysMoney = seed % 2 != 0;
        _random = new Random(seed);
        _journey = new Journey(new JourneyStart
        {
            Seed = seed,
            Date = TestStage.FirstDate.AddDays((seed - 1) % 7),
            Zone = TimeZoneInfo.Utc,
            LevelsWon = levelsWon,
            Stars = levelsWon,
            HasDailyTrivia = true,
            PlaysTutorials = _isNewPlayer,
            ShowsPromotions = true,
            ReportError = ReportError,
        });
        _hand = new BotHand(_journey, _random, findings);
        _wayfinder = new Wayfinder(_journey, _random, _hand) { PlaysLevelsOut = _isNewPlayer };
        _ledger = new CoinLedger(_journey, findings);
        _ledger.Booked += Cards.Count;
        _prizes = new PrizeCheck(_findings);
        _ledger.Booked += _prizes.NotePayment;
        _popups = new PopupCounter(_journey);
        _restart = new RestartComparison(_journey, _findings);
        _plan = new EventPlan(_journey, _findings);
        _offers = new OfferPlan(_journey, _findings);
        _countdowns = new CountdownCheck(_journey, _findings);
        _reminders = new ReminderCheck(_journey, _plan, _findings);
        _events = new EventDiary(_journey);
    }

    public CardCounter Cards { get; } = new();

    private int LevelsWon => _journey.Player.PlayerDO.LevelStates!.Count(static level => level.Stage > 0);

    private int LevelCount => _journey.Resolve<IConfig>().TryGetDefaultFromDictionary<SystemConfig>().MaxProgressionLevel;

    private bool IsOutOfMoves => _journey.Modals.IsShowingModal(ModalsType.LevelOutOfMoves);

    public void Play(int days)
    {
        for (_day = 1; _day <= days; _day++)
        {
            _findings.Place = $"day {_day}, {_journey.Now.DayOfWeek}";
            PlayDay(_day);
            string? scene = _journey.Player.CurrentEpisodeScene;
            _log.WriteLine($"{_findings.Place}: {LevelsWon} levels won, {_journey.Coins} coins, in {scene}");
            if (_journey.Resolve<ICollectionManager>().CanUnlockSet(FirstCardSet))
                Cards.CountDay();

            if (_day == LastFreeDay || NoteEndOfLevels())
                WriteEconomy();

            PassNight(_day);
        }

        Attempt(Arrive);
        CheckMemory();
        if (days >= FullMonthDays && _isNewPlayer)
            CheckCoverage();

        WriteEconomy();
        _log.WriteLine($"Events played: {string.Join(", ", _events.Played)}");
        Cards.WriteSources(_log);
        _log.WriteLine($"Modals seen: {string.Join(", ", _seenModals)}");
        _log.WriteLine($"Most popups at once: {_popups.Most.Count} ({string.Join(", ", _popups.Most)})");
    }

    public void Dispose() => _journey.Dispose();

    private static bool IsOfflineOn(int day) => day % 9 == 6;

    private static bool FailsServerOn(int day) => day % 7 == 5;

    private static bool IsKilledOn(int day) => day % 4 == 2;

    private static bool StaysOpenOn(int day) => day % 4 == 3;

    private static bool IsMinimisedOn(int day) => day % 8 == 0;

    private static bool SleepsOn(int day) => day % 4 == 0 || day == LastDayBeforeTrip;

    /// <summary>Nothing is bought with money at first, to show how far earned coins go.</summary>
    private bool PaysOn(int day) => _paysMoney && day > LastFreeDay && day % 3 == 1;

    /// <summary>True on the day on which the last level was won, from which on only events and their maps pay.</summary>
    private bool NoteEndOfLevels()
    {
        bool hadEnded = _hasWonAllLevels;
        _hasWonAllLevels = LevelsWon == LevelCount;
        return _hasWonAllLevels && !hadEnded;
    }

    private void WriteEconomy()
    {
        _log.WriteLine(
            $"Out of moves in {_losses} of {_attempts} attempts, {_closeLosses} times close; bought moves {_movesBought} times");
        _ledger.WriteSources(_log);
    }

    private void PlayDay(int day)
    {
        Attempt(Arrive);
        Attempt(CompareWithRestart);
        _wayfinder.Pays = PaysOn(day);
        Attempt(JoinTeam);
        if (!_declines)
            Attempt(VisitSideButtons);

        for (int level = 0; level < AttemptsPerDay; level++)
        {
            if (FailsServerOn(day))
                _journey.Faults.Once(_hand.Pick(s_serverFaults)!);

            Attempt(PlayLevel);
        }

        Attempt(Build);
        if (!_declines)
        {
            Attempt(VisitSideButtons);
            foreach (string tab in s_tabs)
                Attempt(() => Visit(BotHand.FindTarget(tab)));
        }

        Attempt(CheckCounters);
    }

    private void PassNight(int day)
    {
        DateTimeOffset morning = new DateTimeOffset(_journey.Now.Date, TimeSpan.Zero)
            + TestStage.FirstDate.TimeOfDay + TimeSpan.FromDays(day == LastDayBeforeTrip ? DaysAway : 1);
        Attempt(NoteCountdowns);
        if (IsMinimisedOn(day))
        {
            Attempt(() => _reminders.StayAway(morning - _journey.Now));
        }
        else if (SleepsOn(day))
        {
            _journey.MoveClock(morning - _journey.Now);
        }
        else if (StaysOpenOn(day))
        {
            Attempt(() => StayOnMap(morning));
            _journey.MoveClock(morning - _journey.Now);
        }
        else
        {
            CloseGame(day, morning);
            return;
        }

        _journey.Faults.Clear();
        if (IsOfflineOn(day + 1))
            _journey.GoOffline();
        else
            _journey.GoOnline();
    }

    private void NoteCountdowns()
    {
        _countdowns.ForgetEnds();
        _wayfinder.ReachMap();
        _countdowns.NoteEnds();
    }

    /// <summary>Leaves the map open, and looks at it whenever events change.</summary>
    private void StayOnMap(DateTimeOffset morning)
    {
        _wayfinder.ReachMap(ScreenType.Map);
        for (DateTimeOffset hour = _journey.Now.Date.ToUniversalTime(); hour < morning; hour += TimeSpan.FromHours(1))
        {
            if (hour < _journey.Now || !s_boundaryHours.Contains(hour.Hour))
                continue;

            _journey.MoveClock(hour - _journey.Now - TimeSpan.FromSeconds(SecondsAroundBoundary));
            _journey.Run(SecondsAroundBoundary * 2);
            _findings.Place = $"night after day {_day}, {hour:dddd HH:mm}";
            CompareWithRestart();
        }
    }

    private void CompareWithRestart()
    {
        if (_journey.Faults.IsOffline || LevelsWon == 0)
            return;

        _wayfinder.ReachMap();
        _countdowns.CheckEnds();
        _countdowns.Check();
        _wayfinder.ReachMap();
        _plan.Check();
        _offers.Check();
        _restart.Check();
    }

    private void CloseGame(int day, DateTimeOffset morning)
    {
        if (IsKilledOn(day))
        {
            Attempt(PlayIntoReward);
            _countdowns.ForgetEnds();
            _journey.Kill();
        }
        else
        {
            _journey.Quit();
        }

        _memoryByDay.Add(GC.GetTotalMemory(forceFullCollection: true));
        _journey.MoveClock(morning - _journey.Now);
        _journey.Faults.Clear();
        if (IsOfflineOn(day + 1))
            _journey.GoOffline();

        _journey.Start(_ledger.WatchStart);
    }

    private void Attempt(Action play) => _findings.Guard(_journey, () =>
    {
        IModalsManager modals = _journey.Modals;
        modals.ModalShownType -= NoteModal;
        modals.ModalShownType += NoteModal;
        modals.ModalShown -= _prizes.NoteModal;
        modals.ModalShown += _prizes.NoteModal;
        _ledger.CheckWallet();
        play();
    });

    private void ReportError(string error)
    {
        bool failsCalls = FailsServerOn(_day) || IsOfflineOn(_day);
        if (!failsCalls || !s_failedCallErrors.Any(error.Contains))
            _findings.Report(error);
    }

    private void NoteModal(ModalsType modal) => _seenModals.Add($"{modal}");

    /// <summary>Goes to the map and closes its popups.</summary>
    private void Arrive()
    {
        _wayfinder.Curiosity = 0;
        IReadOnlyList<string> popups = _popups.Count(() => _wayfinder.ReachMap(ScreenType.Map));
        if (popups.Count > MostPopups)
            _findings.Report($"One arrival on the map brought these popups: {string.Join(", ", popups)}");
    }

    private void PlayLevel()
    {
        if (!EnterLevel())
            return;

        _attempts++;
        _wayfinder.WinsLevels = _random.Next(4) > 0;
        _wayfinder.Advance("the level ends", () => _journey.IsOn(ScreenType.Map) || IsOutOfMoves);
        if (IsOutOfMoves)
            AnswerOfferOfMoves();

        _wayfinder.Advance("the level is over", () => _journey.IsOn(ScreenType.Map));
        Arrive();
        _events.Update();
    }

    private void AnswerOfferOfMoves()
    {
        _losses++;
        if (!Beginner.IsCloseToWinning(Sight.Find<GameController>()!.GoalsSystem))
            return;

        _closeLosses++;
        if (_journey.Coins < MovesPrice)
        {
            // The offer sometimes tempts the player into the store, or to spin the wheel.
            _wayfinder.Curiosity = _random.Next(3);
            return;
        }

        _journey.Tap("OutOfMovesPanel/ActionButton");
        _journey.WaitForBoard();
        _movesBought++;
    }

    /// <summary>Plays a level and stops at some moment of what follows.</summary>
    private void PlayIntoReward()
    {
        if (!EnterLevel())
            return;

        _wayfinder.Advance("the level is over", () => Sight.Find<GameController>() is null or { GameEnded: true });
        _journey.Run(_random.NextDouble() * 10);
    }

    /// <returns>False if the level button leads to no level, as when the lives are used up.</returns>
    private bool EnterLevel()
    {
        const int mostTouches = 12;
        _wayfinder.ReachMap(ScreenType.Map);
        _hand.Tap(Wayfinder.FindPlayButton());
        for (int touch = 0; touch < mostTouches && !_journey.IsOn(ScreenType.Levels); touch++)
        {
            _journey.Run(1);
            if (TutorialGuide.FindTouch() is var (from, to))
                _hand.Drag(from, to);
            else if (_journey.IsOn(ScreenType.Map))
                _hand.Tap(Wayfinder.FindPlayButton() ?? BotHand.FindTargets().Find(IsGreen));
        }

        return _journey.IsOn(ScreenType.Levels);

        static bool IsGreen(Component target) => target is LookButton { Kind: ButtonKind.Primary };
    }

    private void Build()
    {
        const int mostTasks = 8;
        var tasks = _journey.Resolve<IEpisodeTaskManager>();
        for (int i = 0; i < mostTasks; i++)
        {
            _wayfinder.ReachMap();
            string scene = _journey.Player.CurrentEpisodeScene!;
            int built = _journey.BuiltTasks(scene).Count;
            if (tasks.GetAvailableTasksToFinishOf(scene).Count == 0 || !_journey.CanTap("BuildButton"))
                return;

            _journey.Tap("BuildButton");
            _journey.Run(2);
            if (_journey.CanTap("BatchBuildButton"))
                _journey.Tap("BatchBuildButton");
            else
                _hand.Tap(BotHand.FindTarget($"task_{built + 1}"));

            _journey.Run(2);
            if (_journey.BuiltTasks(scene).Count == built)
                break;
        }

        _wayfinder.ReachMap();
    }

    private void JoinTeam()
    {
        var social = _journey.Resolve<ISocialManager>();
        if (!social.IsSocialUnlocked || social.CurrentTeam is not null || _journey.Faults.IsOffline)
            return;

        _wayfinder.ReachMap();
        _journey.OpenTeamScreen();
        _journey.JoinTeam();
        _wayfinder.ReachMap();
    }

    private void VisitSideButtons()
    {
        _wayfinder.ReachMap();
        foreach (GenericHudComponent button in Sight.FindAll<GenericHudComponent>().ToList())
            Visit(BotHand.FindTargets().Find(target => button.IsAlive() && target.Transform.IsWithin(button.Transform)));
    }

    private void Visit(Component? entrance)
    {
        if (entrance is null)
            return;

        _hand.Press(entrance);
        _countdowns.Check();
        _wayfinder.Curiosity = TouchesPerVisit;
        _wayfinder.ReachMap(ScreenType.Map);
        _wayfinder.Curiosity = 0;
        if (_journey.IsOn(ScreenType.SideMapScreen))
            PlayLevel();

        _wayfinder.ReachMap();
    }

    private void CheckCounters()
    {
        _wayfinder.ReachMap();

        // A gift may arrive with any answer of the server, and flies when its modal is closed.
        var counters = _journey.Resolve<IUIWalletManager>();
        _wayfinder.Advance(
            "the counter shows all coins",
            () => counters.GetDeltaFreeBalance(WalletCurrencies.RegularCurrency) == _journey.Coins);

        _prizes.Check();

        // Each won level gives one star, and only tasks take stars.
        var tasks = _journey.Resolve<IEpisodeTaskManager>();
        int spent = _journey.Resolve<IEpisodicScenesManager>().OrderedScenes.Sum(scene => tasks.GetOrCreateConfigsOf(scene.Uid)
            .Where(task => tasks.GetProgressOf(scene.Uid).Contains(task.Uid))
            .Sum(static task => task.StarCost));
        if (_journey.Stars + spent != LevelsWon)
            _findings.Report($"{LevelsWon} levels are won, but {spent} stars are spent and {_journey.Stars} left");
    }

    /// <summary>A month in which the player did not get through the game has tested too little of it.</summary>
    private void CheckCoverage()
    {
        var config = _journey.Resolve<IConfig>();
        foreach (TutorialConfig tutorial in config.Get<TutorialConfig>()!.Values)
        {
            if (tutorial.Enabled && !_journey.Player.HasCompletedTutorialStep(tutorial.Name!))
                _findings.Report($"The tutorial {tutorial.Name} was not played");
        }

        if (LevelsWon < LevelCount)
            _findings.Report($"Only {LevelsWon} of {LevelCount} levels are won");

        var tasks = _journey.Resolve<IEpisodeTaskManager>();
        foreach (ScenesConfig scene in _journey.Resolve<IEpisodicScenesManager>().OrderedScenes)
        {
            if (tasks.GetProgressOf(scene.Uid).Count < tasks.GetOrCreateConfigsOf(scene.Uid).Count())
                _findings.Report($"The scene {scene.Uid} is not restored");
        }

        if (_journey.Resolve<ISocialManager>().CurrentTeam is null)
            _findings.Report("The player is in no team");

        if (_events.Missed.Any())
            _findings.Report($"The player took no part in {string.Join(", ", _events.Missed)}");
    }

    /// <summary>The first half of the month fills caches and pools; the second must not add much.</summary>
    private void CheckMemory()
    {
        const int leastDays = 10;
        const int comparedDays = 4;
        _log.WriteLine($"Memory after each day, in MB: {string.Join(' ', _memoryByDay.Select(static bytes => bytes >> 20))}");
        if (_memoryByDay.Count < leastDays)
            return;

        // A day that ends in a level leaves more behind than one that ends on the map, until the next start.
        long middle = _memoryByDay.Skip(_memoryByDay.Count / 2).Take(comparedDays).Min();
        long end = _memoryByDay.TakeLast(comparedDays).Min();
        if (end > middle * MostMemoryGrowth)
            _findings.Report($"Memory grew from {middle >> 20} MB to {end >> 20} MB");
    }
}
