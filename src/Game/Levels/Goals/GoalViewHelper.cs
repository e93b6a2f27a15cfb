/*
 * Turns the goal counts of GoalsSystem into the list that the goals panel displays. Colour goals
 * take their sprite and tint from TilesResources, which is awaited for each goal, while board
 * goals get a sprite directly from TileResourceSelector. InitializeByContext has to run first,
 * since it supplies all three services.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Levels.Goals;

/// <summary>Provides the icons and remaining counts of a level's goals.</summary>
public sealed class GoalViewHelper : IContextInitializable
{
    private TilesResources _tilesResources = null!;
    private TileResourceSelector _tileResourceSelector = null!;
    private GoalsSystem _goalsSystem = null!;

    public void InitializeByContext(IContext context)
    {
        _tilesResources = context.Resolve<TilesResources>();
        _tileResourceSelector = context.Resolve<TileResourceSelector>();
        _goalsSystem = context.Resolve<GoalsSystem>();
    }

    /// <summary>Returns the colour goals first, then the goals for objects on the board.</summary>
    public async Task<List<GoalViewData>> GetGoalsViewDataAsync()
    {
        List<GoalViewData> goals = [];
        foreach (GoalType goal in GoalTypeExtensions.TileKindTypes().Reverse())
        {
            int total = _goalsSystem.GetOriginalGoalCount(goal);
            // A colour that the level doesn't ask for gets no entry, and its resources are not
            // requested.
            if (total < 1)
                continue;

            TileViewData? kind = await _tilesResources.GetAsync(goal.ToTileKind());
            goals.Add(new GoalViewData
            {
                Type = goal,
                Sprite = kind?.Sprite,
                Color = kind?.Color ?? Tint.White,
                TotalCount = total,
                LeftCount = _goalsSystem.GetLeftGoalCount(goal),
            });
        }

        goals.AddRange(GoalTypeExtensions.GridBasedTypes().Reverse().Where(IsShown).Select(MakeBoardGoal));
        return goals;
    }

    /// <summary>
    /// The power-of-two test lets only single flags through: 4 passes, but 6, which combines 4 and
    /// 2, and 0 do not.
    /// </summary>
    private bool IsShown(GoalType goal) =>
        BitOperations.IsPow2((long)goal) && (_goalsSystem.GetOriginalGoalCount(goal) > 0 || IsFedByAnother(goal));

    // Such a goal starts with nothing and grows as long as the other one is open.
    private bool IsFedByAnother(GoalType goal) =>
        goal.GetFeeder() is { } feeder && _goalsSystem.GetOriginalGoalCount(feeder) > 0;

    private GoalViewData MakeBoardGoal(GoalType goal)
    {
        int total = _goalsSystem.GetOriginalGoalCount(goal);
        int left = _goalsSystem.GetLeftGoalCount(goal);
        // A goal that is fed by another has no original count, so its remaining count stands in as
        // the total: an original count of 0 with 3 left gives a total of 3.
        return new GoalViewData
        {
            Type = goal,
            Sprite = _tileResourceSelector.GetGoalSprite(goal),
            TotalCount = total > 0 ? total : left,
            LeftCount = left,
        };
    }
}
