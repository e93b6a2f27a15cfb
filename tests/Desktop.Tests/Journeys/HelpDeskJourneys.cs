/*
 * Follows a player's talk with the help desk through replies, a change of account, a lost
 * connection and lost answers, and also checks the help button of a level and the vibration
 * switch. The tests begin from the same start, InTheHarbour, and change it with a Prepare step
 * where the device must be set up first. Messages reads the conversation that the game holds,
 * while taps and typed text go through the visible screens. Several checks depend on the order in
 * which the connection or the server's answers fail and recover.
 */
using Engine.Devices;
using Engine.Input;
using Engine.Loop;
using Engine.Storage;
using Tilewind.App;
using Tilewind.App.Languages;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class HelpDeskJourneys
{
    /// <summary>
    /// The tags are part of the text. The conversation must hold them exactly as they were written.
    /// </summary>
    private const string Question = "Where do my <b>stars</b> go when I have spent them all on the lighthouse?";

    /// <summary>
    /// Builds a new start at each reading, so one test's changes cannot reach another.
    /// </summary>
    private static JourneyStart InTheHarbour => new() { LevelsWon = 11 };

    [Fact]
    public void A_player_reads_an_article_writes_and_is_led_to_the_reply_which_the_next_account_does_not_see()
    {
        using var journey = new Journey(InTheHarbour);
        journey.SignIn(AccountType.Google, "Ada");
        journey.OpenHelp();
        journey.WaitForModal(ModalsType.HelpCenterModal);
        journey.KeepPicture("help-centre");
        journey.Tap("Articles/Lives");
        journey.WaitFor("HELP_LIVES_TEXT");
        journey.KeepPicture("help-article");
        journey.Tap("Article/BackButton");

        journey.WriteToHelpDesk(Question);
        journey.Tap("HelpConversationModal/CloseButton");
        journey.Tap("HelpCenterModal/CloseButton");
        journey.Tap("SettingsModal/CloseButton");
        journey.WaitUntil(() => journey.Sees("Menu/1"), "the menu shows one unread reply");
        journey.OpenHelp();
        journey.WaitFor("HELP_REPLY");
        journey.KeepPicture("help-conversation");
        Assert.Equal(Question, Messages(journey)[0].Text);
        // Opening the conversation marks the reply as read. The badge must be gone here, or the
        // wait for the second reply would be met by the first.
        Assert.False(journey.Sees("Menu/1"));

        journey.Type("MessageField", "And my coins?");
        journey.Tap("HelpConversationModal/SendButton");
        journey.Tap("HelpConversationModal/CloseButton");
        journey.Tap("SettingsModal/CloseButton");
        journey.WaitUntil(() => journey.Sees("Menu/1"), "the menu shows the second reply only");

        // The root is kept before the logout, because the wait below asks whether this old one has
        // been destroyed and not the one that follows it.
        AppController root = journey.Game.Root;
        journey.Resolve<IAccountManager>().LogoutFromPlatforms().Forget();
        journey.WaitUntil(() => root.Destroyed, "the game restarts");
        journey.WaitForScreen(ScreenType.Map | ScreenType.Levels);
        journey.WaitForSignIn();
        journey.Run(3);
        journey.Resolve<IHelpDeskManager>().ShowAllMyTickets().Forget();
        journey.WaitFor("HELP_CONVERSATION_EMPTY");
        journey.KeepPicture("help-conversation-empty");
        // The next account must be signed in as well as empty, since a player who is not signed in
        // would show an empty conversation for another reason.
        Assert.True(journey.Resolve<SupportConversation>().Data is { IsSignedIn: true, Messages: [] });
    }

    [Fact]
    public void The_conversation_outlasts_its_token_and_a_message_that_fails_stays_in_its_field()
    {
        using var journey = new Journey(InTheHarbour);
        journey.OpenHelp();
        journey.WriteToHelpDesk("One");

        journey.Restart(away: TimeSpan.FromDays(2));
        // One question and one reply make two, so the conversation has come back after two days
        // away.
        journey.WaitUntil(() => Messages(journey).Count == 2, "the reply has come");
        journey.OpenHelp();
        journey.Type("MessageField", "Two");
        journey.GoOffline();
        journey.Tap("SendButton");
        journey.WaitFor("HELP_NOT_SENT");
        journey.GoOnline();
        journey.Faults.Once(Fault.AnswerLost, "/helpdesk/Conversation");
        // Nothing is typed again between the attempts. Each tap sends the text that the failed one
        // left in the field.
        journey.Tap("SendButton");
        journey.Run(3);
        journey.Tap("SendButton");

        // The pattern allows exactly four messages, so "Two" must stand there once although it was
        // sent more than once.
        journey.WaitUntil(() => Messages(journey) is [{ Text: "One" }, _, { Text: "Two" }, { IsReply: true }], "it is answered");

        journey.Type("MessageField", "Three");
        journey.Press(Key.Enter);
        journey.Stage.Type("Four");
        journey.Press(Key.Enter);
        journey.Stage.Type("Five");
        journey.WaitUntil(() => Messages(journey).Any(static message => message.Text == "Four"), "the fourth is sent");
        journey.Run(3);
        // "Five" was typed without Enter while the earlier messages were still on their way. Their
        // success must not clear what the player has written since.
        Assert.Equal("Five", journey.Read("MessageField"));

        // The server takes the fifth, but its answers are lost until both have been tried.
        journey.Faults.Always(Fault.AnswerLost, "/helpdesk/Conversation");
        journey.Press(Key.Enter);
        journey.Stage.Type(" Six");
        journey.Press(Key.Enter);
        journey.WaitFor("HELP_NOT_SENT");
        // Both failed texts come back into the field as one line. The list below still needs
        // "Five" and "Six" as separate messages, with "Five" not repeated, because the server had
        // already taken it.
        Assert.Equal("Five Six", journey.Read("MessageField"));
        journey.Faults.Clear();
        journey.Press(Key.Enter);
        journey.WaitUntil(() => Messages(journey).Any(static message => message.Text == "Six"), "the sixth is sent");
        Assert.Equal(
            ["One", "Two", "Three", "Four", "Five", "Six"],
            Messages(journey).Where(static message => !message.IsReply).Select(static message => message.Text));
        Assert.Equal("", journey.Read("MessageField"));
    }

    /// <summary>
    /// The language is set in Prepare so that it is in place when the game starts. Closing the help
    /// centre leaves the exit menu open, so the same button can be tried again offline.
    /// </summary>
    [Fact]
    public void The_menu_of_a_level_opens_the_help_centre_or_says_that_there_is_no_connection()
    {
        using var journey = new Journey(InTheHarbour with
        {
            Prepare = static () => Preferences.Set("CurrentLanguage", (int)SystemLanguage.German),
        });
        journey.OpenLevel();
        journey.Tap("Menu");
        journey.KeepPicture("level-menu-help");
        journey.Tap("ExitMenu/HelpButton");
        journey.Tap("Articles/Pretended");
        journey.KeepPicture("help-article-german");
        journey.Tap("HelpCenterModal/CloseButton");

        journey.GoOffline();
        journey.Tap("ExitMenu/HelpButton");

        journey.WaitForModal(ModalsType.NoConnectionModal);
    }

    [Fact]
    public void A_device_with_a_vibrator_vibrates_until_its_switch_is_turned_off()
    {
        List<Vibration> played = [];
        using var journey = new Journey(InTheHarbour with { Prepare = Plug });
        journey.OpenLevel();
        // Clears whatever opening the level has played, so only the win is counted.
        played.Clear();
        journey.WinLevels();
        Assert.NotEmpty(played);

        journey.OpenSettings();
        journey.Tap("vibration");
        journey.Tap("SettingsModal/CloseButton");
        played.Clear();
        // Quitting and starting again shows that the switch was saved.
        journey.Quit();
        journey.Start(Plug);
        journey.WinLevels();

        Assert.Empty(played);

        // Has to be given to each start. If the second one had no vibrator or recorder, the empty
        // list at the end would prove nothing.
        void Plug()
        {
            Vibrator.IsThere = true;
            Vibrator.Played.Add(played.Add);
        }
    }

    /// <summary>
    /// Resolves the conversation at each call, so after a restart it reads that of the new game.
    /// </summary>
    private static IReadOnlyList<SupportMessage> Messages(Journey journey) =>
        journey.Resolve<SupportConversation>().Data.Messages;
}
