/*
 * Holds one shared list of two-player quiz challenges and serves the scripts with which clients
 * start, answer, nudge, decline and claim them. Answering, nudging and declining first go through
 * Require, then change the challenge and return what the caller needs to see. A challenge stays
 * open for a player until that player claims it, even when it is finished or expired. CatchUp
 * drops old challenges that both sides are done with, while sign-ins and profile updates carry a
 * snapshot of the list. ComputerRivals works on the same list: it moves for computer players and
 * calls Start for their invitations.
 */
using FBConfig;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Trivia;

/// <summary>Keeps the trivia challenges, and answers their scripts. A call that is sent again changes nothing.</summary>
/// <remarks>It also tells every client to schedule the daily question by itself.</remarks>
public sealed class Challenges : ServerFeature
{
    private const string SnapshotKey = "TriviaChallenge";
    private const long SecondsPerHour = 3600;

    /// <summary>
    /// A claimed challenge stays listed this long, because clients drop the queued answers of one that is not listed.
    /// </summary>
    private const long KeptSeconds = 14 * 24 * SecondsPerHour;

    private static readonly StateKey<List<Challenge>> s_challenges = new("challenges");

    /// <summary>
    /// The live list for all players, not a copy. Code that loops over it must not add or remove
    /// entries meanwhile; OpenOf returns a new list, but with the same Challenge objects in it.
    /// </summary>
    public List<Challenge> All => State.Shared(s_challenges);

    internal ChallengeConfig Rules =>
        World.Tables.Rows<ChallengeConfig>().TryGetValue("default", out ChallengeConfig row) ? row : default;

    private long Now => (long)World.Now;

    /// <summary>Returns the challenges that a player has not claimed yet.</summary>
    public List<Challenge> OpenOf(string playerId) =>
        All.FindAll(challenge => challenge.Includes(playerId) && !challenge.Claims.Contains(playerId));

    /// <summary>Starts a challenge, in which the invited player has the first turn.</summary>
    public Challenge Start(string ownerId, string invitedId, long time)
    {
        // The limit of active challenges is not checked here, so StartChallenge and
        // ComputerRivals.Invite do that first. The time may lie in the past, as an invitation can
        // be dated up to a day back, and the expiry counts from it.
        All.Add(new Challenge
        {
            Id = World.NewId(),
            OwnerId = ownerId,
            InvitedId = invitedId,
            NextTurnPlayer = invitedId,
            CreatedAt = time,
            UpdatedAt = time,
        });
        return All[^1];
    }

    /// <summary>
    /// Counts from the last update, not from the creation. With 48 hours in the rules, a challenge
    /// updated at 1000 expires at 1000 + 172800 = 173800.
    /// </summary>
    internal long ExpiryOf(Challenge challenge) => challenge.UpdatedAt + (Rules.ChallengeExpirationHours * SecondsPerHour);

    /// <summary>
    /// Finished, claimed and expired challenges do not count. The second of the expiry itself is
    /// already too late, which matches the test in ComputerRivals.Move.
    /// </summary>
    internal int CountActive(string playerId) =>
        OpenOf(playerId).Count(challenge => challenge.Status == Challenge.InProgress && Now < ExpiryOf(challenge));

    protected internal override void Register(Routes routes)
    {
        Script("ListCandidates", ListCandidates);
        Script("StartChallenge", StartChallenge);
        Script("AnswerChallenge", AnswerChallenge);
        Script("NudgeChallenge", NudgeChallenge);
        Script("DeclineChallenge", DeclineChallenge);
        Script("ClaimChallenge", ClaimChallenges);
        routes.Command<Resume>(static (_, message) => message.ResetTrivia = true);

        void Script(string name, Func<ServerCall, object> handler) =>
            routes.Script($"trivia_challenge/{name}", call => new { data = handler(call) });
    }

    protected internal override void CatchUp(string profileId)
    {
        // Age alone is not enough: a human who has not claimed yet keeps the challenge listed,
        // however old it is.
        All.RemoveAll(challenge => Now - challenge.UpdatedAt > KeptSeconds && HasClaimed(challenge, challenge.OwnerId)
            && HasClaimed(challenge, challenge.InvitedId));

        // A turn that was made while the clock was ahead counts as made now.
        foreach (Challenge challenge in All)
            (challenge.UpdatedAt, challenge.NudgedAt) = (Math.Min(challenge.UpdatedAt, Now), Math.Min(challenge.NudgedAt, Now));
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        answer[SnapshotKey] = Snapshot(player.Id);

    protected internal override void AddToProfileUpdate(Account player, IDictionary<string, object?> update) =>
        update[SnapshotKey] = Snapshot(player.Id);

    /// <summary>
    /// The opponents lose these challenges too, since both sides share one entry.
    /// </summary>
    protected internal override void OnWiping(Account player) => All.RemoveAll(challenge => challenge.Includes(player.Id));

    /// <summary>
    /// Computer players never send a claim, so their side counts as claimed; otherwise challenges
    /// against them would stay forever.
    /// </summary>
    private bool HasClaimed(Challenge challenge, string playerId) =>
        challenge.Claims.Contains(playerId) || World.Population.Find(playerId) is not null;

    private object Snapshot(string playerId)
    {
        var entities = Feature<Entities>();
        // The challenges include those the player has claimed, unlike OpenOf. The counts by player
        // cover everyone in the list, not just this player's opponents, and Distinct is needed
        // because ToDictionary throws on a repeated key.
        return new
        {
            favorites = new { entities = entities.Of(playerId, "TriviaChallengeFavorite") },
            activeSuggestions = new { entities = entities.Of(playerId, "TriviaChallengeActiveSuggestion") },
            challenges = All.Where(challenge => challenge.Includes(playerId)).Select(found => Describe(found, playerId)).ToList(),
            bots = Feature<ComputerRivals>().BotsFor(playerId).Select(bot => Describe(bot.Id)).ToList(),
            challengesByPlayer = All
                .SelectMany(static challenge => (string[])[challenge.OwnerId, challenge.InvitedId])
                .Distinct()
                .ToDictionary(static id => id, CountActive),
        };
    }

    /// <summary>
    /// For an id without a public profile, only the id is filled in and the rest is null.
    /// </summary>
    private object Describe(string playerId)
    {
        PublicPlayer? player = Feature<Accounts>().Describe(playerId);
        return new { playerId, name = player?.Name, pictureUrl = player?.Avatar, summaryFriendData = player?.Summary };
    }

    private object Describe(Challenge challenge, string viewerId) => new
    {
        challengeId = challenge.Id,
        ownerId = challenge.OwnerId,
        status = challenge.Status,
        nudged = challenge.Nudged,
        roundNumber = challenge.RoundNumber,
        nextTurnPlayer = challenge.NextTurnPlayer,
        lastUpdatedTimestamp = challenge.UpdatedAt,
        opponent = Describe(challenge.OpponentOf(viewerId)),
        createdAt = challenge.CreatedAt,
        claims = challenge.Claims.ToArray(),
    };

    /// <summary>
    /// A challenge between two other players is refused just like an unknown id.
    /// </summary>
    private Challenge Require(ServerCall call)
    {
        Challenge? challenge = All.Find(found => found.Id == call.Text("challengeId") && found.Includes(call.Player.Id));
        Refusal.Unless(challenge is not null, Reason.MissingRecord, "There is no such challenge");
        return challenge;
    }

    private object ListCandidates(ServerCall call) =>
        new { candidates = Feature<ComputerRivals>().CandidatesFor(call.Player.Id).ConvertAll(rival => Describe(rival.Id)) };

    private object StartChallenge(ServerCall call)
    {
        (string playerId, string opponentId) = (call.Player.Id, call.Text("opponentId"));
        bool exists = opponentId != playerId && Feature<Accounts>().Describe(opponentId) is not null;
        Refusal.Unless(exists, Reason.MissingRecord, "There is no such opponent");
        // This comes before the limit check, so a repeated call gets the same challenge back even
        // when the player is at the limit. A finished challenge also matches until the player
        // claims it.
        if (OpenOf(playerId).Find(challenge => challenge.Includes(opponentId)) is { } running)
            return Describe(running, playerId);

        Refusal.Unless(CountActive(playerId) < Rules.MaxActiveChallenges, Reason.NotAllowed, "There are too many challenges");
        return Describe(Start(playerId, opponentId, Now), playerId);
    }

    /// <summary>An answer counts even after the expiry, since the player may have given it while the server was away.</summary>
    private object AnswerChallenge(ServerCall call)
    {
        Challenge challenge = Require(call);
        // If the turn or the round does not match, nothing changes and the caller gets the current
        // state instead of a refusal.
        if (challenge.Awaits(call.Player.Id) && challenge.RoundNumber == call.Int("roundNumber"))
            challenge.Answer(call.Int("result") > 0, Rules.ChallengeMaxRounds, Now);

        return Describe(challenge, call.Player.Id);
    }

    private object NudgeChallenge(ServerCall call)
    {
        Challenge challenge = Require(call);
        string opponentId = challenge.OpponentOf(call.Player.Id);
        // A second nudge keeps the first time, because a sleepy computer player's thinking time
        // runs from NudgedAt and would otherwise start over. UpdatedAt stays as it is, so nudging
        // does not postpone the expiry.
        if (challenge.Awaits(opponentId) && challenge.Nudged != opponentId)
            (challenge.Nudged, challenge.NudgedAt) = (opponentId, Now);

        return Describe(challenge, call.Player.Id);
    }

    private object DeclineChallenge(ServerCall call)
    {
        Challenge challenge = Require(call);
        if (challenge is { Status: Challenge.InProgress, RoundNumber: 0 })
            challenge.Decline(call.Player.Id, Now);

        // Runs even when play has gone too far to decline, so the challenge leaves the player's
        // open ones either way.
        challenge.Claims.Add(call.Player.Id);
        return new { };
    }

    private object ClaimChallenges(ServerCall call)
    {
        string[] ids = call.Optional<string[]>("challengeIds") ?? [];
        // Ids that are unknown or belong to others are left out without a refusal, and a missing
        // list gives an empty answer.
        List<Challenge> claimed = All.FindAll(challenge => ids.Contains(challenge.Id) && challenge.Includes(call.Player.Id));
        claimed.ForEach(challenge => challenge.Claims.Add(call.Player.Id));
        return new { challenges = claimed.ConvertAll(challenge => Describe(challenge, call.Player.Id)) };
    }
}
