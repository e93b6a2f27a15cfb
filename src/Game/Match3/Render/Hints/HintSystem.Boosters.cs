/*
 * Picks a booster at random, checks that a hint for it makes sense now, and shows the hint after a
 * delay. SetupForLevel must run first, since without eligible boosters TryLaunchSpecialHint
 * returns at once. A hint passes through two timers, _specialHint while it waits and _highlightEnd
 * while it shows, and ResetPowerUpHint ends it in either state.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model;
using Tilewind.Meta.Locks;

namespace Tilewind.Match3.Render.Hints;

// Now and then the player is reminded of a booster that would help.
public sealed partial class HintSystem
{
    private const string Shovel = "shovel";
    private const int ShovelThreshold = 2;
    private const int Never = -1;
    private const float CycleSeconds = 1;
    private const int Cycles = 6;

    private readonly List<string> _eligibleBoosts = [];
    private readonly List<string> _boostersUnlocked = [];
    private readonly HashSet<string> _specialHintsDoneThisMatch = [];
    private readonly Dictionary<string, HintConditionBase> _powerUpHintConditions = new()
    {
        [Shovel] = new ShovelGoalTargetCondition(ShovelThreshold),
    };

    private Tween? _specialHint;
    private Tween? _highlightEnd;

    /// <summary>
    /// True from the planning of a hint until its highlight ends.
    /// </summary>
    private bool IsSpecialHintPending => _specialHint is not null || _highlightEnd is not null;

    public void SetupForLevel(ILevel level)
    {
        _eligibleBoosts.Clear();
        _eligibleBoosts.AddRange(level.Config.TrueEligibleBoosts());
        _boostersUnlocked.Clear();
        // Locks are read only here, so a booster unlocked later counts from the next setup.
        _boostersUnlocked.AddRange(_eligibleBoosts.Where(name => !_lockManager.IsLocked(name, LockItemType.Booster)));
    }

    /// <summary>Plans the hint of one booster, if there is one that would help now.</summary>
    public void TryLaunchSpecialHint()
    {
        string[] candidates = [.. _eligibleBoosts.Where(name => !_specialHintsDoneThisMatch.Contains(name))];
        if (candidates.Length == 0 || _config is not { } config || _gameController.Grid is not { } grid)
            return;

        // Only one booster is drawn per call. If it fails a check below, no other is tried.
        string booster = candidates[ShowRandom.Between(0, candidates.Length)];
        if (!_boostersUnlocked.Contains(booster)
            || Find(config.PowerUpHintTimesFb, config.PowerUpHintTimesFbLength, booster) is not { } delay
            || Find(config.PowerUpHintMovesLeftFb, config.PowerUpHintMovesLeftFbLength, booster) is not { } mostMoves
            || mostMoves < _gameController.RemainingMoves
            || _powerUpHintConditions.GetValueOrDefault(booster) is not { } condition
            || !condition.IsSatisfiedBy(grid, _goalsSystem))
            return;

        // A newer plan replaces the one still waiting, so at most one timer can show a hint.
        _specialHint?.Stop();
        _specialHint = Rx.Invoke(delay, _ => ShowSpecialHint(booster, condition));
    }

    /// <summary>Ends the hint of a booster; one that was only planned comes another time.</summary>
    public void ResetPowerUpHint()
    {
        _specialHint?.Stop();
        _specialHint = null;
        ResetHighlight();
        _highlightSystem.Reset();
        _boostButtonsController?.StopHint();
    }

    public void ResetHighlight()
    {
        _highlightEnd?.Finish();
        _highlightEnd = null;
    }

    /// <summary>
    /// Returns null both for a missing row and for the value Never, so either one rules out the
    /// hint. The first row with the key decides.
    /// </summary>
    private static int? Find(Func<int, DictStringInt?> rows, int count, string booster)
    {
        for (int i = 0; i < count; i++)
        {
            if (rows(i) is { } row && row.Key == booster)
                return row.Value == Never ? null : row.Value;
        }

        return null;
    }

    private void ShowSpecialHint(string booster, HintConditionBase condition)
    {
        _specialHint = null;
        _highlightSystem.Highlight(condition.FindTargetCoords(_gameController.Grid!), CycleSeconds, Cycles);
        // Ends the highlight after 1 * 6 = 6 seconds, the same span that the button's hint is
        // given.
        _highlightEnd = Rx.Invoke(CycleSeconds * Cycles, _ =>
        {
            _highlightEnd = null;
            _highlightSystem.Reset();
        });
        _boostButtonsController?.Hint(booster, CycleSeconds, Cycles);
        // Marked only once shown, so a hint cancelled while waiting stays a candidate.
        _specialHintsDoneThisMatch.Add(booster);
    }
}
