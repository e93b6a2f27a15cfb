/*
 * Checks the team, inbox and profile services by calling them directly and reading back their
 * state, with no taps on a screen. The tests that need a player, a server or coins open a staged
 * journey first, and its clock and message delivery advance only when the test runs or moves it.
 * The tests of plain data objects need no more than a bare test stage. No test leaves anything for
 * another, since each builds its own journey or stage and disposes of it.
 */
using Engine.Testing;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.RpcTester.TeamCommands;
using Tilewind.Formats.Messages.Rpc.Teams;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Commands;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Meta.Social.Profiles;
using Tilewind.Meta.Social.Teams;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Tests the team services without their screens.</summary>
public class TeamServiceJourneys
{
    [Fact]
    public void Events_come_back_from_the_mailbox_into_their_lists_and_repeats_are_dropped()
    {
        using Journey journey = TeamStage.Open();
        string playerId = journey.WaitForSignIn();
        var mailbox = journey.Resolve<PlayerComEventsManager>();
        InboxManager inbox = journey.Resolve<InboxManager>();
        PlayerComEventBase[] events =
        [
            new FriendshipRequestedEvent { Recruited = true, Title = "Hello" },
            new GiftReceivedEvent { GiftType = GiftType.Life },
            new GiftRequestEvent { GiftType = GiftType.Gift, GiftPackId = "pack" },
        ];
        // Counts the callbacks of one send and two reads, so the expected three has nothing to do
        // with the three events.
        int answers = 0;

        // The player is also the recipient, which is why the events come back to this inbox and
        // the invitation later carries the player's own id.
        mailbox.SendEvents(events, executeRequestImmediately: true, _ => answers++, playerId);
        journey.Run(1);
        // The second read has to leave the inbox at three entries; if repeats were added again,
        // the count would be higher.
        for (int read = 0; read < 2; read++)
        {
            mailbox.GetAllMessages(_ => answers++);
            journey.Run(1);
        }

        Assert.Equal((3, 3), (answers, inbox.GetInbox().Count));
        IInboxProfile invitation = Assert.Single(inbox.Friendships);
        Assert.Equal(("Hello", playerId), (invitation.Title, invitation.Uid));
        Assert.True(((FriendshipRequestedEvent)invitation.EventData).Recruited);
        // A received life becomes something to accept, while a request for a gift becomes
        // something to send. The list keeps the order of sending.
        Assert.Equal([UserActionType.AcceptLife, UserActionType.SendGift], inbox.Gifts.Select(static item => item.UserAction));
    }

    [Fact]
    public void Only_an_admin_lets_in_a_player_whose_request_to_join_a_private_team_is_open()
    {
        using Journey journey = TeamStage.Open();
        string playerId = journey.WaitForSignIn();
        journey.Server.Run(world =>
        {
            JoinRequests requests = world.Feature<JoinRequests>();
            Group team = world.Feature<Groups>().All[0];
            var request = new RequestJoinTeam { TeamUid = team.Id };
            // The team is still open here, so a request to join is refused because of the team's
            // type.
            Assert.Equal(RequestJoinTeamError.RequestJoinTeamErrorTeamType, requests.Request(playerId, request));

            team.IsOpen = false;
            requests.Request(playerId, request);
            // Withdrawing the request first shows that an admin's acceptance alone admits nobody.
            requests.Cancel(playerId, new CancelRequestJoinTeam { TeamUid = team.Id, MessageId = request.MessageId });
            Assert.False(Admits(GroupRole.Admin));

            requests.Request(playerId, request);
            // The member has to try before the admin, because once the player is in the team the
            // check would find them whoever had answered.
            Assert.False(Admits(GroupRole.Member));
            Assert.True(Admits(GroupRole.Admin));

            // Answers in the name of the first member with the given role and judges by the
            // resulting membership, not by a returned code. The message id is read at each call,
            // so it belongs to the request as it stands then.
            bool Admits(GroupRole role)
            {
                var answer = new AcceptRequestJoinTeam { TeamUid = team.Id, UserId = playerId, MessageId = request.MessageId };
                requests.Accept(team.Members.First(member => member.Role == role).Id, answer);
                return team.FindMember(playerId) is not null;
            }
        });
    }

    [Fact]
    public void Chatting_pays_at_most_five_times_in_any_day()
    {
        using Journey journey = TeamStage.InChat();
        var rewards = new ActivityRewardsManager(journey.WaitFor<TeamChatView>().SceneObject.Add<RootServices>().Found!);
        long coins = journey.Coins;

        for (int message = 0; message < 6; message++)
            rewards.TryToGiveReward(10, "regular");

        // Six attempts at 10 coins each add only 50, so the sixth pays nothing.
        Assert.Equal(coins + 50, journey.Coins);
        journey.MoveClock(TimeSpan.FromHours(23));
        Assert.False(rewards.TryToGiveReward(10, "regular"));
        // The clock now stands 25 hours after the first payments, 23 and then 2, so five more are
        // paid and the total gain reaches 100.
        journey.MoveClock(TimeSpan.FromHours(2));
        for (int message = 0; message < 6; message++)
            rewards.TryToGiveReward(10, "regular");

        Assert.Equal(coins + 100, journey.Coins);
    }

    [Fact]
    public void A_public_profile_has_defaults_and_keeps_a_chosen_avatar()
    {
        using var stage = new TestStage();
        var profile = new UserPublicProfile(new Dictionary<string, object?>
        {
            ["avatar"] = "https://example.org/own.png",
            ["last_unlocked_location_id"] = "None",
            ["last_action_time"] = "1700000000.5",
        });
        // Cleared after loading, so that the last assertion speaks only of the two assignments
        // below.
        profile.IsDirty = false;

        profile.HighestPassedLevelId = "level1";
        profile.FacebookAvatar = "https://example.org/other.png";

        // The stored "None" reads as the default location, and the time 1700000000.5 loses its
        // fraction.
        Assert.Equal(("airport", 1700000000), (profile.LastUnlockedLocationId, profile.LastActiveTimeStamp));
        // The avatar loaded from the data wins over the Facebook one, and neither assignment marks
        // the profile as changed.
        Assert.Equal(("https://example.org/own.png", false), (profile.Avatar, profile.IsDirty));
    }

    [Fact]
    public void A_script_founds_a_team_with_its_uid_first_or_its_logo_last()
    {
        using var stage = new TestStage();
        var withUid = new CreateTeamCommand();
        var withLogo = new CreateTeamCommand();

        // The two calls differ only in the order of argument types: three strings before the
        // numbers start with the uid, while a string after them is the logo. In both, 100 has to
        // land in the minimum trophy count.
        withUid.Init("uid", "Sea Stars", "Ahoy", 0, 100);
        withLogo.Init("Sea Stars", "Ahoy", 0, 100, "logo_2");

        Assert.Equal(("uid", "Sea Stars", 100), (withUid.Dto.TeamUid, withUid.Dto.Name, withUid.Dto.MinTrophyCount));
        Assert.Equal(("logo_2", "Sea Stars", 100), (withLogo.Dto.Icon, withLogo.Dto.Name, withLogo.Dto.MinTrophyCount));
    }
}
