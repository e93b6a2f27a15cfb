/*
 * Times RefreshMessages and the frame after it on a chat that is already full, and returns the
 * fastest of ten passes, or the only pass of a short run. StartInFullChat prepares the journey
 * outside the timing, and TeamChatScrolling starts from the same state.
 */
using System.Diagnostics;
using Tilewind.Backend.Chat;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The time in which a chat of 250 messages is built and shown.</summary>
public sealed class TeamChatOpening : IBenchmark
{
    public string Name => "team-chat-open-ms";

    public double Measure(bool isShort)
    {
        using Journey journey = StartInFullChat();
        TeamChatView chat = journey.WaitFor<TeamChatView>();
        return Enumerable.Range(0, isShort ? 1 : 10).Min(_ =>
        {
            long start = Stopwatch.GetTimestamp();
            chat.RefreshMessages();
            journey.Stage.Step();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
    }

    /// <summary>
    /// The caller owns the returned journey and must dispose it. The team is joined before the
    /// posts, since they go to the group of the first account.
    /// </summary>
    internal static Journey StartInFullChat()
    {
        const int messageCount = 250;
        var journey = new Journey(new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams });
        journey.OpenTeamScreen();
        journey.JoinTeam();
        journey.Server.Run(static world =>
        {
            Group team = world.Feature<Groups>().FindOf(world.Feature<Accounts>().All.First().Id)!;
            // The authors rotate through the first five members, so message 7 comes from member 2.
            // A team with fewer than five would fail here.
            for (int i = 0; i < messageCount; i++)
                world.Feature<Chat>().Post(team, team.Members[i % 5].Id, $"Morning, crew! Who is sailing in regatta {i} today?");
        });
        // The posts are made in the server's world, so the journey is handed out only once the
        // client's chat manager holds them.
        journey.WaitUntil(() => journey.Resolve<IChatManager>().Messages.Count >= messageCount, "the messages arrive");
        return journey;
    }
}
