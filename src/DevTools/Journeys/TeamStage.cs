using Tilewind.Backend.Chat;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.DevTools.Journeys;

/// <summary>Sets up the journeys through teams, and acts for the teammates on the server.</summary>
internal static class TeamStage
{
    /// <summary>Starts a game on the team screen, in which the server may refuse calls.</summary>
    public static Journey Open(JourneyStart? start = null)
    {
        var journey = new Journey((start ?? new JourneyStart()) with { LevelsWon = JourneyTeams.LevelsForTeams });
        journey.AllowError($"code={Reason.NotAllowed}");
        journey.OpenTeamScreen();
        return journey;
    }

    public static Journey InChat(JourneyStart? start = null)
    {
        Journey journey = Open(start);
        journey.JoinTeam();
        return journey;
    }

    public static void WithTeam(this Journey journey, Action<World, Group> act) => journey.Server.Run(world =>
        act(world, world.Feature<Groups>().FindOf(world.Feature<Accounts>().All.First().Id)!));

    /// <summary>Lets the team's founder post a message, and waits for its view.</summary>
    public static T Receive<T>(
        this Journey journey, MessageType type, string text = "", object? properties = null, object? attachment = null)
        where T : MessageView
    {
        string id = "";
        object[]? attachments = attachment is null ? null : [attachment];
        journey.WithTeam((world, team) =>
            id = world.Feature<Chat>().Post(team, team.Members[0].Id, text, $"{type}", properties, attachments).MsgId);
        return journey.WaitForMessage<T>(view => view.Message.Id == id);
    }

    /// <summary>Deletes a message on the server, and waits until its row has left the list.</summary>
    public static void Withdraw(this Journey journey, MessageView view)
    {
        journey.WithTeam((world, team) =>
            world.Feature<Chat>().Delete(team, world.Feature<Chat>().RequireMessage(team, view.Message.Id)));
        journey.WaitUntil(() => !Sight.FindAll<MessageView>().Contains(view), "the row is gone", seconds: 5);
    }

    public static void TapBubble(this Journey journey, MessageView view) =>
        journey.Tap(view.Body.Transform.Find("Bubble")!.SceneObject.Get<UiImage>()!);
}
