using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Goals;
using Tilewind.Meta.Lives;

namespace Tilewind.Levels.Play;

/// <summary>What has happened in one attempt at a level. A retry begins a new one.</summary>
public sealed class PlayAttempt(ILivesManager livesManager)
{
    /// <summary>Whether a move was made, which costs a life unless lives are unlimited.</summary>
    public bool IsStartedLevelPlay { get; set; }

    /// <summary>Whether this attempt has cost a life.</summary>
    public bool HasCostLife { get; private set; }

    /// <summary>Whether the player had more lives than usual at the first move.</summary>
    public bool IsStartedLevelWithAdditionalLives { get; private set; }

    /// <summary>Whether the result has been dealt with.</summary>
    public bool ResultReceived { get; set; }

    /// <summary>Whether the win brought the level to its next stage.</summary>
    public bool NextStageReached { get; set; }

    /// <summary>How often the player paid for more moves.</summary>
    public int PurchasePlus5Counter { get; set; }

    /// <summary>The goal progress at the time when the level was first continued with more moves.</summary>
    public GoalState? ProgressAchievedWhenMovesBought { get; set; }

    /// <summary>
    /// The life that a win would give back. Null if the attempt has cost none, or if all lives have come back since.
    /// </summary>
    public LevelStake? LifeAtStake => HasCostLife && (IsStartedLevelWithAdditionalLives || !livesManager.HasMaxLives)
        ? new LevelStake(LevelStakeKind.Life, livesManager.NumberOfLives + 1)
        : null;

    /// <summary>Takes the life that the first move costs. Returns false if it costs none.</summary>
    public bool SpendLife()
    {
        // Unlimited lives may have ended since the level began, with none left.
        if (livesManager.IsInfiniteLivesActive || livesManager.NumberOfLives < 1)
            return false;

        IsStartedLevelWithAdditionalLives = livesManager.NumberOfLives > livesManager.MaxLives;
        livesManager.SpendLife(hidden: true);
        HasCostLife = true;
        return true;
    }

    /// <summary>Gives back the life that the attempt has cost, if any.</summary>
    public void GiveLifeBack()
    {
        if (!HasCostLife)
            return;

        HasCostLife = false;
        livesManager.AddLife(new LivesData { Hidden = true, IsIgnoreCap = IsStartedLevelWithAdditionalLives });
    }
}
