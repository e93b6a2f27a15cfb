namespace Tilewind.Meta.Trivia;

/// <summary>What the success screen needs to offer the challenge that a win has earned.</summary>
public interface IChallengeOffer
{
    /// <summary>The number of wins that earn a challenge.</summary>
    int TotalWinsCount { get; }

    /// <summary>The win count that the player saw before the level.</summary>
    int LastShownScoreWhenLevelStart { get; }

    bool ReachedMaxActiveChallengesLimit { get; }

    /// <summary>Opens the globe, which leads on to the map. Returns false while offline.</summary>
    bool TryShowGlobeModal();
}
