using System.Numerics;
using Engine.Devices;
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Uses the game at random, with the haste and the clumsiness of real hands.</summary>
/// <remarks>
/// Now and then it must get back to the map. At the end of a round it starts the game again: a button of the map that comes
/// back only then was lost.
/// </remarks>
internal sealed class Monkey
{
    /// <summary>Each round starts from a fresh save, since the monkey may well erase its progress.</summary>
    private const int RoundFrames = 8000;

    private const int FramesBetweenReturns = 1600;
    private const int LongestBreakHours = 48;
    private const double LongestPauseSeconds = 0.6;
    private const double LongestHoldSeconds = 3;
    private const int LongestMinutesMinimised = 10;

    /// <summary>A hasty player taps again this soon after the screen has changed.</summary>
    private static readonly (double Shortest, double Longest) s_hasteSeconds = (0.1, 0.5);

    private static readonly int[] s_levelsWonByStage = [0, 12, 30, 55, 70];

    private static readonly string[] s_texts =
        ["Ada", " ", "a@b.cd", "<b><size=900>{0}</b", "'\"\\%s", "名前🙂", "\n", new string('W', 300)];

    private static readonly Key[] s_keys = [Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Backspace];

    private readonly Journey _journey;
    private readonly Random _random;
    private readonly BotHand _hand;
    private readonly Wayfinder _wayfinder;
    private readonly Dictionary<string, int> _tapCounts = [];

    public Monkey(Journey journey, int seed, BotFindings findings)
    {
        _journey = journey;
        _random = new Random(seed);
        _hand = new BotHand(journey, _random, findings);
        _wayfinder = new Wayfinder(journey, _random, _hand);

        // The payment sheet has a button that declines the payment, which the game logs.
        journey.AllowError($"Reason: {PurchaseFailure.PaymentDeclined}");
    }

    /// <summary>Plays from saves at five stages of the game in turn, each round on another day.</summary>
    /// <param name="frames">The frames of random input; the ways back to the map come on top.</param>
    /// <param name="seed">The same seed gives the same play.</param>
    /// <param name="findings">Receives the faults.</param>
    public static void Play(int frames, int seed, BotFindings findings)
    {
        int roundFrames = Math.Min(RoundFrames, frames / s_levelsWonByStage.Length);
        for (int round = 0; round < frames / roundFrames; round++)
        {
            JourneyStart start = StartOf(seed + round) with
            {
                ReportError = findings.Report,
                Watcher = new LockupWatch(findings),
            };
            findings.Place = $"seed {start.Seed}, {start.LevelsWon} levels won, {start.Date.DayOfWeek}";
            using var journey = new Journey(start);
            var monkey = new Monkey(journey, start.Seed, findings);
            for (int left = roundFrames; left > 0; left -= FramesBetweenReturns)
                findings.Guard(journey, () => monkey.RompAndReturn(Math.Min(left, FramesBetweenReturns)));

            findings.Guard(journey, () => monkey.LookForLostButtons(findings));
        }
    }

    /// <summary>Makes one random touch, or whatever else hands do to a window.</summary>
    public void Act()
    {
        switch (_random.Next(100))
        {
            case < 3 when BotHand.CanMove && TutorialGuide.Step is null:
                _hand.MakeLastMove(wins: _random.Next(2) == 0);
                break;
            case < 15 when BotHand.CanMove:
                _hand.Swap();
                break;
            case < 15 when TutorialGuide.FindTouch() is var (from, to):
                _hand.Drag(from, to);
                break;
            case < 15 when Wayfinder.FindPlayButton() is { } play:
                _hand.Tap(play);
                break;
            case < 55:
                _hand.Tap(PickTarget());
                break;
            case < 65:
                _hand.Tap(PickTarget(), times: 2);
                break;
            case < 70:
                _hand.TapAt(_hand.PickPlace());
                break;
            case < 74:
                _hand.Hold(PickHoldPlace(), _random.NextDouble() * LongestHoldSeconds, _random.Next(3) == 0 ? Leave : null);
                break;
            case < 77:
                _hand.HoldAndDrag(PickHoldPlace(), _hand.PickPlace(), _random.NextDouble() * LongestHoldSeconds);
                break;
            case < 83:
                _hand.Drag(_hand.PickPlace(), _hand.PickPlace());
                break;
            case < 87:
                _hand.Scroll(_hand.PickPlace(), _random.Next(-10, 11));
                break;
            case < 88:
                _hand.Minimise(TimeSpan.FromMinutes(_random.NextDouble() * LongestMinutesMinimised));
                break;
            case < 94:
                _hand.Type(_hand.Pick(s_texts)!);
                break;
            default:
                _hand.Press(s_keys[_random.Next(s_keys.Length)]);
                break;
        }
    }

    private static JourneyStart StartOf(int seed)
    {
        int levelsWon = s_levelsWonByStage[seed % s_levelsWonByStage.Length];
        return new JourneyStart
        {
            Seed = seed,
            Date = TestStage.FirstDate.AddDays(seed % 7),
            Zone = TimeZoneInfo.Utc,
            LevelsWon = levelsWon,
            Stars = levelsWon / 2,
            Coins = levelsWon == 0 ? null : levelsWon * 100,
            HasDailyTrivia = true,
            ShowsPromotions = true,
            PlaysTutorials = levelsWon == 0 || seed % 2 == 0,
        };
    }

    /// <summary>The top modal or, without one, the screen.</summary>
    private object? CurrentView =>
        (object?)Sight.Find<ModalsManager>()?.CurrentActiveModal ?? Sight.Find<ScreensManager>()?.GetCurrentController();

    private void RompAndReturn(int frames)
    {
        // Events and offers end at any moment, also under an open modal.
        long jump = _journey.Stage.Loop.Frame + _random.Next(frames * 2);
        for (long end = _journey.Stage.Loop.Frame + frames; _journey.Stage.Loop.Frame < end;)
        {
            if (_journey.Stage.Loop.Frame >= jump)
            {
                jump = long.MaxValue;
                _hand.Wait(TimeSpan.FromHours(_random.Next(LongestBreakHours)));
            }

            object? view = CurrentView;
            Act();
            if (CurrentView != view && _random.Next(2) == 0)
                TapInHaste();

            _journey.Run(_random.NextDouble() * _random.NextDouble() * LongestPauseSeconds);
        }

        _wayfinder.WinsLevels = _random.Next(3) > 0;
        _wayfinder.ReachMap();
    }

    private void LookForLostButtons(BotFindings findings)
    {
        HashSet<string> before = ListButtons();
        _journey.Restart();
        _wayfinder.ReachMap();
        List<string> lost = [.. ListButtons().Except(before)];
        if (lost.Count > 0)
            findings.Report($"Buttons came back only with a restart: {string.Join(", ", lost)}");
    }

    /// <summary>Names the buttons of the bars. Those beside the scene count as one, since events come and go.</summary>
    private static HashSet<string> ListButtons() =>
    [
        .. Sight.Controls()
            .Where(static control => control.SceneObject.GetInParents<GenericHudManager>() is not null
                && control.SceneObject.GetInParents<GameEventsHudController>() is null)
            .Select(static control =>
                control.SceneObject.GetInParents<GenericHudComponent>() is null ? BotHand.NameOf(control) : "side buttons"),
    ];

    private void TapInHaste()
    {
        _journey.Run(double.Lerp(s_hasteSeconds.Shortest, s_hasteSeconds.Longest, _random.NextDouble()));
        _hand.Tap(PickTarget());
    }

    /// <summary>Prefers what has been tapped least, so that a long list does not use up the round.</summary>
    private Component? PickTarget()
    {
        const int candidates = 3;
        List<Component> targets = BotHand.FindTargets();
        if (targets.Count == 0)
            return null;

        Component target = _random.GetItems<Component>([.. targets], candidates)
            .MinBy(candidate => _tapCounts.GetValueOrDefault(candidate.Name))!;
        _tapCounts[target.Name] = _tapCounts.GetValueOrDefault(target.Name) + 1;
        return target;
    }

    private Vector2 PickHoldPlace() =>
        _random.Next(2) == 0 && PickTarget() is { } target ? TestStage.MiddleOf(target.Transform) : _hand.PickPlace();

    private void Leave() => _hand.Press(Key.Escape);
}
