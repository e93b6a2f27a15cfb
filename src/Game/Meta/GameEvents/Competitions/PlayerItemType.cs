namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The owner of a leaderboard row.</summary>
public enum PlayerItemType
{
    Stranger = 0,

    /// <summary>A team mate.</summary>
    Friend = 1,

    /// <summary>The player's score as the backend holds it.</summary>
    OwnSubmitted = 3,

    /// <summary>The player's current run.</summary>
    OwnUnsubmitted = 4,
}
