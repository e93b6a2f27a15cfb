using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.DailyTasks;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Disturbs an errand at each of its moments, plays on, and compares what the player then owns.</summary>
/// <remarks>
/// An errand either has happened or it has not. Whatever came between, the player must come to what they owned before the errand,
/// to what they own after it, or to one of its <see cref="Errand.Alternatives"/>.
/// </remarks>
/// <param name="random">Chooses the disturbances, if there are too many.</param>
/// <param name="mostOfEachKind">The most disturbances of each kind for an errand.</param>
/// <param name="findings">Receives the differences.</param>
internal sealed class InterruptionCheck(Random random, int mostOfEachKind, BotFindings findings)
{
    /// <summary>Changes of the clock while the game is closed.</summary>
    public static readonly TimeSpan SetBack = TimeSpan.FromDays(-1);
    public static readonly TimeSpan SetAhead = TimeSpan.FromDays(7);

    /// <summary>Parts of the errors that tell of a call without an answer.</summary>
    public static readonly string[] FailedCalls =
    [
        "code=", "Zendesk Login Failed", "Failed to fetch ", "JWT ", "Couldn't consume deeplink", "Login FAILED",
        "IdentityException",
    ];

    private const int WheelPoint = 20;

    /// <summary>Some popups wait for another day.</summary>
    private const int MostVisits = 3;

    private static readonly Fault[] s_faults = [Fault.Http500, Fault.NoAnswer, Fault.AnswerLost];

    private static readonly TimeSpan s_sleep = TimeSpan.FromHours(10);

    /// <summary>What the game logs while it mends the trace of an interruption, which costs the player nothing.</summary>
    private static readonly string[] s_expectedErrors =
    [
        "Trophies down to", // The profile is stored before the save, and its trophies are counted again from that.
        "Next life is scheduled for more than", // The clock was set back. The player gets the lives at once.
        "UserId Miss-match", // The player is changing accounts, and the server's copy of the next game is yet to come.
    ];

    /// <summary>The types of daily tasks for which the tiles and specials on the board count.</summary>
    private static readonly string[] s_boardTasks =
        ["BlueTile", "RedTile", "YellowTile", "Bomb", "Rocket", "ColorBomb", "Propeller"];

    private readonly Dictionary<(DiskState State, int Visits, TimeSpan Shift), Holdings> _known = [];

    public void Run(Errand errand)
    {
        _known.Clear();
        findings.Place = NameOf(errand);
        try
        {
            Disturb(errand);
        }
        catch (JourneyException failure)
        {
            findings.Report(failure.Message);
        }
    }

    private static Journey Open(JourneyStart start)
    {
        var journey = new Journey(start);
        LevelLuck(journey);
        return journey;
    }

    /// <summary>Makes every wheel pay the same, whenever it is stopped, and a repeated card a token, so that it counts as one.</summary>
    private static void LevelLuck(Journey journey)
    {
        LoadedDraw.Install(journey, WheelPoint);
        var tokens = (Dictionary<CollectionCardRarity, int>)journey.Collection.WildCardTokenAmountByRarity;
        foreach (CollectionCardRarity rarity in tokens.Keys.ToList())
            tokens[rarity] = 1;
    }

    /// <summary>
    /// Claims the daily tasks of the board. The fireworks after a win count for them as they play, so a game that ends meanwhile
    /// lacks some.
    /// </summary>
    private static void FinishBoardTasks(Journey journey)
    {
        var tasks = journey.Resolve<IDailyTasksManager>();
        foreach (TaskState task in tasks.GetCurrentTasks())
            task.IsClaimed |= s_boardTasks.Contains(tasks.GetTaskConfig(task.TaskUid).Type);
    }

    private static string NameOf(Errand errand) => $"{errand.Name}, seed {errand.Start.Seed}";

    private void Disturb(Errand errand)
    {
        DiskState before;
        using (Journey arrival = Open(errand.Start with { Zone = TimeZoneInfo.Utc, ReportError = ReportError }))
        {
            FinishBoardTasks(arrival);
            arrival.TakeWhatIsDue();
            errand.Prepare?.Invoke(arrival);
            arrival.Quit();
            before = DiskState.Read(arrival);
        }

        var tape = new DiskTape();
        var calls = new Faults();
        List<DiskState> ends = [before, Walk(errand, before, tape, calls)];
        int viewCount = tape.ViewCount;
        tape.SavesAtNews = true;
        Walk(errand, before, tape, new Faults());
        ILookup<TimeSpan?, DiskState> alternatives = errand.Alternatives.ToLookup(
            static alternative => alternative.Shift,
            alternative => Walk(errand with { Walk = alternative.Walk }, before, watcher: null, new Faults()));
        ends.AddRange(alternatives[null]);

        Close(errand, tape.States, ends, alternatives);
        FailCalls(errand, calls.Names, ends);
        Sleep(errand, viewCount, ends);
        if (errand.FillsDisk)
            FillDisk(errand, viewCount, ends);
    }

    /// <summary>Starts from the copies that a kill or a closed window leaves, also after a change of the clock.</summary>
    private void Close(
        Errand errand, List<DiskState> states, List<DiskState> ends, ILookup<TimeSpan?, DiskState> alternatives)
    {
        foreach (DiskState state in Pick(states))
            Compare(errand, state, ends, TimeSpan.Zero, $"closed in {state.View}");

        foreach (TimeSpan shift in (TimeSpan[])[SetBack, SetAhead])
        {
            List<DiskState> shiftedEnds = [.. ends, .. alternatives[shift]];
            foreach (DiskState state in Pick(states).Take(Math.Max(1, mostOfEachKind / 10)))
                Compare(errand, state, shiftedEnds, shift, $"closed in {state.View}, clock changed by {shift.TotalDays} days");
        }
    }

    /// <summary>Lets each server call of the errand fail once, in every way.</summary>
    private void FailCalls(Errand errand, IReadOnlyCollection<string> calls, List<DiskState> ends)
    {
        (string, Fault)[] failures = [.. calls.SelectMany(static _ => s_faults, static (call, fault) => (call, fault))];
        foreach ((string call, Fault fault) in Pick(failures))
        {
            var faults = new Faults();
            faults.Once(fault, call);
            string disturbance = $"{fault} for {call}";
            DiskState state = WalkDisturbed(errand, ends[0], disturbance, watcher: null, faults);
            Compare(errand, state, ends, TimeSpan.Zero, disturbance);
        }
    }

    /// <summary>Lets the computer sleep while the window shows each modal and screen of the errand.</summary>
    private void Sleep(Errand errand, int viewCount, List<DiskState> ends)
    {
        List<DiskState> later = ends.ConvertAll(static end => end with { Time = end.Time + s_sleep });
        foreach (int view in Pick([.. Enumerable.Range(1, viewCount)]))
        {
            var sleeper = new Sleeper(view, s_sleep);
            DiskState state = WalkDisturbed(errand, ends[0], $"slept in view {view}", sleeper, new Faults());
            Compare(errand, state, later, TimeSpan.Zero, $"slept in {sleeper.Place}");
        }
    }

    /// <summary>Lets the disk be full from each modal and screen of the errand on, for as long as luck has it.</summary>
    private void FillDisk(Errand errand, int viewCount, List<DiskState> ends)
    {
        foreach (int view in Pick([.. Enumerable.Range(1, viewCount)]))
        {
            var disk = new FullDisk(view, random.Next(1, viewCount + 1));
            DiskState state = WalkDisturbed(errand, ends[0], $"full disk from view {view}", disk, new Faults());
            Compare(errand, state, ends, TimeSpan.Zero, $"full disk from {disk.Place}");
        }
    }

    private IEnumerable<T> Pick<T>(IReadOnlyList<T> all)
    {
        int[] chosen = [.. Enumerable.Range(0, all.Count)];
        random.Shuffle(chosen);
        return chosen.Take(mostOfEachKind).Order().Select(index => all[index]).ToList();
    }

    /// <summary>Plays on until the player has come to one of the ends, and reports the differences if that fails.</summary>
    private void Compare(Errand errand, DiskState state, List<DiskState> ends, TimeSpan shift, string disturbance)
    {
        SetPlace(errand, disturbance);
        List<string> differences = [];
        for (int visits = 1; visits <= MostVisits; visits++)
        {
            bool comparesTimes = visits == 1 && shift == TimeSpan.Zero;
            Holdings result = PlayOn(errand, state, visits, shift);
            differences = ends
                .ConvertAll(end => result.CompareTo(PlayOn(errand, end, visits, shift), comparesTimes))
                .MinBy(static list => list.Count)!;
            if (differences.Count == 0)
                return;
        }

        findings.Report(string.Join("\n  ", differences));
    }

    /// <summary>Runs the errand from a state.</summary>
    private DiskState Walk(Errand errand, DiskState from, IJourneyWatcher? watcher, Faults faults)
    {
        using Journey journey = Open(Continue(errand, from) with { Watcher = watcher, Faults = faults });
        errand.Walk(journey);
        return Finish(journey);
    }

    /// <summary>Runs an errand that may not reach its end. The game may log the calls that fail on the way.</summary>
    private DiskState WalkDisturbed(
        Errand errand, DiskState from, string disturbance, IJourneyWatcher? watcher, Faults faults)
    {
        SetPlace(errand, disturbance);
        JourneyStart start = Continue(errand, from);
        using Journey journey = Open(start with { Watcher = watcher, Faults = faults, ReportError = ReportOtherError });
        try
        {
            errand.Walk(journey);
        }
        catch (JourneyException)
        {
            faults.Clear();
        }

        return Finish(journey);
    }

    private void SetPlace(Errand errand, string disturbance) => findings.Place = $"{NameOf(errand)}, {disturbance}";

    private void ReportOtherError(string error)
    {
        if (!FailedCalls.Concat(FullDisk.Errors).Any(error.Contains))
            ReportError(error);
    }

    private static DiskState Finish(Journey journey)
    {
        FullDisk.MakeRoom();
        journey.TakeWhatIsDue();
        journey.Quit();
        return DiskState.Read(journey);
    }

    private Holdings PlayOn(Errand errand, DiskState state, int visits, TimeSpan shift)
    {
        if (_known.TryGetValue((state, visits, shift), out Holdings? known))
            return known;

        DateTimeOffset date = errand.ReturnsAt > state.Time ? errand.ReturnsAt.Value : state.Time;
        using Journey journey = Open(Continue(errand, state) with { Date = date + shift });
        for (int visit = 1; visit < visits; visit++)
        {
            journey.TakeWhatIsDue();
            journey.Restart(away: TimeSpan.FromDays(1));
            LevelLuck(journey);
        }

        journey.TakeWhatIsDue();
        return _known[(state, visits, shift)] = new Holdings(journey);
    }

    private JourneyStart Continue(Errand errand, DiskState state) => errand.Start with
    {
        Files = state.Files,
        Date = state.Time,
        Zone = TimeZoneInfo.Utc,
        Faults = new Faults(),
        ReportError = ReportError,
    };

    private void ReportError(string error)
    {
        if (!s_expectedErrors.Any(error.Contains))
            findings.Report(error);
    }
}
