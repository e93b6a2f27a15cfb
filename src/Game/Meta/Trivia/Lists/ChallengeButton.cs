namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The buttons on the row of a challenge.</summary>
public enum ChallengeButton
{
    Play,
    Claim,
    Nudge,

    /// <summary>Only says that the opponent has been nudged already.</summary>
    InactiveNudge,

    /// <summary>Dismisses a challenge that has ended without a reward.</summary>
    Expire,

    /// <summary>Declines a new challenge.</summary>
    Discard,
}
