using FBConfig;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Trivia;

/// <summary>The computer players' side of the trivia challenges: who is offered, how they answer, and when they invite.</summary>
/// <remarks>Every move follows from the seed and is dated when it was due, so they also play while the game is closed.</remarks>
public sealed class ComputerRivals : ServerFeature
{
    private const int BotCount = 5;
    private const int MostPlayersSearched = 2000;
    private const double ShortestThinkingSeconds = 3 * 60;
    private const double LongestThinkingSeconds = 5 * 3600;
    private const double CasualCorrectShare = 0.88;
    private const long SecondsPerDay = 86400;
    private const long LongestInvitationPauseSeconds = 4 * SecondsPerDay;

    private static readonly StateKey<Dictionary<string, QuizTemper>> s_chosenTempers = new("quizTempers");
    private static readonly StateKey<Invitations> s_invitations = new("quizInvitations");

    private enum Draw : ulong
    {
        Temper,
        Thinking,
        Answer,
        Invitation,
    }

    private Challenges Challenges => Feature<Challenges>();

    public QuizTemper TemperOf(string playerId) =>
        State.Shared(s_chosenTempers).TryGetValue(playerId, out QuizTemper chosen) ? chosen : Share(Draw.Temper, playerId) switch
        {
            < 0.55 => QuizTemper.Casual,
            < 0.78 => QuizTemper.Expert,
            < 0.90 => QuizTemper.Sleepy,
            < 0.94 => QuizTemper.Absent,
            _ => QuizTemper.Declining,
        };

    /// <summary>Overrides the temper that a computer player was born with.</summary>
    public void SetTemper(string playerId, QuizTemper temper) => State.Shared(s_chosenTempers)[playerId] = temper;

    /// <summary>Returns one player for each region, none a present opponent. They change daily and with each challenge.</summary>
    internal List<ComputerPlayer> CandidatesFor(string playerId)
    {
        Dictionary<string, string> regionByCountry = RegionByCountry();
        int played = Challenges.All.Count(challenge => challenge.Includes(playerId));
        return
        [
            .. Strangers(playerId, $"candidates/{(long)World.Now / SecondsPerDay}/{played}")
                .DistinctBy(rival => regionByCountry[rival.Country])
                .Take(regionByCountry.Values.Distinct().Count()),
        ];
    }

    internal IEnumerable<ComputerPlayer> BotsFor(string playerId) => Pick($"bots/{playerId}").Take(BotCount);

    protected internal override void CatchUp(string profileId)
    {
        Invite(profileId);
        foreach (Challenge challenge in Challenges.OpenOf(profileId))
        {
            string rivalId = challenge.OpponentOf(profileId);
            if (challenge.Awaits(rivalId) && World.Population.Find(rivalId) is not null)
                Move(challenge, rivalId);
        }
    }

    private double Share(Draw draw, string key, long step = 0) =>
        World.Population.Share((ulong)draw, Population.Hash(key), unchecked((ulong)step));

    private Dictionary<string, string> RegionByCountry()
    {
        Dictionary<string, string> regions = [];
        foreach (ChallengeLocationConfig row in World.Tables.Rows<ChallengeLocationConfig>().Values)
            regions[row.CountryCode ?? ""] = row.GroupUid ?? "";

        return regions;
    }

    /// <summary>Leaves out players from countries without a location, whom the game could not introduce.</summary>
    private IEnumerable<ComputerPlayer> Pick(string key)
    {
        Dictionary<string, string> regions = RegionByCountry();
        return World.Population.Pick(key, MostPlayersSearched).Where(player => regions.ContainsKey(player.Country));
    }

    private IEnumerable<ComputerPlayer> Strangers(string playerId, string key)
    {
        HashSet<string> opponents = [.. Challenges.OpenOf(playerId).Select(challenge => challenge.OpponentOf(playerId))];
        return Pick($"{key}/{playerId}").Where(rival => !opponents.Contains(rival.Id));
    }

    private void Move(Challenge challenge, string rivalId)
    {
        QuizTemper temper = TemperOf(rivalId);
        if (temper == QuizTemper.Absent || (temper == QuizTemper.Sleepy && challenge.Nudged != rivalId))
            return;

        // On a logarithmic scale, so that minutes are as likely as hours.
        double slowness = Share(Draw.Thinking, challenge.Id, challenge.RoundNumber);
        double thinking = ShortestThinkingSeconds * Math.Pow(LongestThinkingSeconds / ShortestThinkingSeconds, slowness);
        long time = (temper == QuizTemper.Sleepy ? challenge.NudgedAt : challenge.UpdatedAt) + (long)thinking;
        if (time > World.Now || time >= Challenges.ExpiryOf(challenge))
            return;

        bool isCorrect = temper == QuizTemper.Expert
            || Share(Draw.Answer, challenge.Id, challenge.RoundNumber) < CasualCorrectShare;
        if (temper == QuizTemper.Declining && challenge.RoundNumber == 0)
            challenge.Decline(rivalId, time);
        else
            challenge.Answer(isCorrect, Challenges.Rules.ChallengeMaxRounds, time);
    }

    /// <summary>Challenges a player who has earned challenges, every two to four days, and never up to the limit.</summary>
    private void Invite(string playerId)
    {
        if (Feature<Accounts>().Find(playerId)?.Value<bool>("challenges_enabled") != true)
            return;

        Invitations invitations = State.Of(s_invitations, playerId);
        long now = (long)World.Now;
        invitations.NextTime = Math.Min(invitations.NextTime, now + LongestInvitationPauseSeconds);
        if (now < invitations.NextTime)
            return;

        if (invitations.NextTime > 0 && Challenges.CountActive(playerId) < Challenges.Rules.MaxActiveChallenges - 2)
        {
            ComputerPlayer rival = Strangers(playerId, $"invitation/{invitations.NextTime}")
                .First(stranger => TemperOf(stranger.Id) is QuizTemper.Casual or QuizTemper.Expert);
            Challenges.Start(rival.Id, playerId, Math.Max(invitations.NextTime, now - SecondsPerDay));
        }

        invitations.NextTime = now + (long)(LongestInvitationPauseSeconds / 2 * (1 + Share(Draw.Invitation, playerId, now)));
    }

    private sealed class Invitations
    {
        /// <summary>In Unix seconds; 0 before the first is planned.</summary>
        public long NextTime { get; set; }
    }
}
