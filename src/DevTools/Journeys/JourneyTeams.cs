using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a player on the team screen.</summary>
internal static class JourneyTeams
{
    /// <summary>A progress at which teams are open.</summary>
    public const int LevelsForTeams = 24;

    extension(Journey journey)
    {
        public void OpenTeamScreen()
        {
            journey.WaitForSignIn();
            journey.ClosePopups();
            journey.Tap("TeamTab");
            journey.WaitForModal(ModalsType.Social);
        }

        /// <summary>Joins a team of computer players from the open team screen, and waits for its chat.</summary>
        public void JoinTeam()
        {
            journey.Tap("JoinTab");
            journey.Tap("Compass Roses");
            journey.Tap("TeamInfoView/Join");
            journey.WaitForChat();
        }

        public void WaitForChat()
        {
            journey.WaitFor<TeamChatView>();
            journey.WaitUntil(journey.Resolve<IChatManager>().IsChatConnected, "the chat connects");
            journey.Run(0.5);
        }

        /// <summary>Writes a message, sends it with Enter and leaves the field.</summary>
        public void Say(string text)
        {
            journey.Type("Chat/Write", text);
            journey.Press(Key.Enter);
            UiFocus.Set(null);
        }

        /// <summary>Waits for the chat's first view of a message that fits.</summary>
        public T WaitForMessage<T>(Func<T, bool> fits, double seconds = 30)
            where T : MessageView
        {
            journey.WaitUntil(
                () => Sight.FindAll<T>().Any(view => view.IsVisible && fits(view)), $"a {typeof(T).Name} shows", seconds);
            return Sight.FindAll<T>().First(view => view.IsVisible && fits(view));
        }
    }
}
