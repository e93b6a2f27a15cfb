/*
 * Turns a backend challenge record into the values that one list entry shows. The constructor
 * copies the fields, has StateOf derive the state from the record and the rules, and works out the
 * nudge flags from that state. The state is fixed from then on, so a changed record or a passed
 * deadline needs a new object; only the nudge, seen and listed flags can change.
 */
using Tilewind.Backend.Records.Trivia;
using Tilewind.Meta.Trivia.Challenges;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>One challenge as the list shows it.</summary>
public sealed class ActiveChallengeData
{
    public ActiveChallengeData(BCChallengeData challenge, ChallengeRules rules, bool favorite, bool seen)
    {
        ChallengeUid = challenge.ChallengeId ?? "";
        OwnerUid = challenge.OwnerId ?? "";
        LastUpdatedTimestamp = challenge.LastUpdatedTimestamp;
        PlayerName = challenge.Opponent?.UserName ?? "";
        AvatarUrl = challenge.Opponent?.AvatarUrl;
        CountryCode = challenge.Opponent.Country;
        RoundNumber = challenge.RoundNumber;
        (Favorite, Seen) = (favorite, seen);
        State = StateOf(challenge, rules);
        // Nudging makes sense only while the opponent is to move, so both nudge flags stay false
        // in the other states.
        if (State != ActiveChallengeState.WaitingForTheirTurn)
            return;

        AlreadyNudged = challenge.Nudged == challenge.OpponentId;
        // The limit itself counts: if ChallengeNudgeSeconds were 3600, an update 3599 seconds ago
        // would not allow a nudge, but one 3600 seconds ago would.
        CanNudge = !AlreadyNudged && rules.Now - LastUpdatedTimestamp >= rules.ChallengeNudgeSeconds;
    }

    public string ChallengeUid { get; }

    public string OwnerUid { get; }

    /// <summary>In Unix seconds.</summary>
    public long LastUpdatedTimestamp { get; }

    public string PlayerName { get; }

    public string? AvatarUrl { get; }

    public string CountryCode { get; }

    public int RoundNumber { get; }

    public bool Favorite { get; }

    public ActiveChallengeState State { get; }

    public bool CanNudge { get; private set; }

    public bool AlreadyNudged { get; private set; }

    public bool Seen { get; private set; }

    /// <summary>Whether the player could see the challenge in the list.</summary>
    public bool WasListed { get; set; }

    /// <summary>True if the challenge ended before any round was won, so that it has no reward.</summary>
    public bool HasEndedEmpty => RoundNumber == 0
        && State is ActiveChallengeState.FailedByThem or ActiveChallengeState.Expired or ActiveChallengeState.DeclinedByThem;

    /// <summary>
    /// Sets both flags together, so that the entry offers no second nudge. Only this object
    /// changes, not the record.
    /// </summary>
    public void MarkNudged() => (CanNudge, AlreadyNudged) = (false, true);

    public void MarkSeen() => Seen = true;

    /// <summary>
    /// The first matching arm wins, so their order matters. An ended challenge at round 0 has to be
    /// caught before the other ended ones, and after the status arms only challenges in progress
    /// are left. Expiry is checked before the turn, and the arm for claims before the plain
    /// opponent's turn, which would otherwise hide it. For example, an unexpired challenge in
    /// progress on the player's turn is NewChallenge at round 0 and WaitingForYourTurn at round 2.
    /// </summary>
    private static ActiveChallengeState StateOf(BCChallengeData challenge, ChallengeRules rules) => challenge switch
    {
        { Status: ChallengeRules.EndedStatus, RoundNumber: 0 } => ActiveChallengeState.DeclinedByThem,
        { Status: ChallengeRules.EndedStatus } => ActiveChallengeState.ChallengeCompleted,
        { Status: ChallengeRules.FailedStatus } => ActiveChallengeState.FailedByThem,
        { Status: not ChallengeRules.InProgressStatus } => ActiveChallengeState.Expired,
        _ when rules.IsChallengeExpired(challenge) => ActiveChallengeState.Expired,
        { Claims.Length: > 0 } when rules.CheckOpponentTurn(challenge) => ActiveChallengeState.Expired,
        _ when rules.CheckOpponentTurn(challenge) => ActiveChallengeState.WaitingForTheirTurn,
        { RoundNumber: 0 } => ActiveChallengeState.NewChallenge,
        _ => ActiveChallengeState.WaitingForYourTurn,
    };
}
