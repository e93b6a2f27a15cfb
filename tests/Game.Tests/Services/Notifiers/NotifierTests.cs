/*
 * Checks the counters behind the red badges, the widget that draws them, the menu's sum and the
 * help desk's unread count. A notifier holds a status and a reward number; the widget and the menu
 * listen to it and follow its changes. The badge tests read what the player would see, while the
 * others read the status directly.
 */
using Engine.Loop;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Notifiers;

namespace Tilewind.Tests.Services.Notifiers;

public sealed class NotifierTests : IDisposable
{
    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A status above 9 is cut to "9+". A reward above zero takes the place of the status and is
    /// not cut, so 3 with 12 shows "12"; rewards of -1 and 0 leave the status in view.
    /// </summary>
    [Theory]
    [InlineData(0, -1, null)]
    [InlineData(9, -1, "9")]
    [InlineData(10, 0, "9+")]
    [InlineData(3, 12, "12")]
    public void A_badge_shows_the_count_or_the_rewards(int status, int reward, string? shown)
    {
        var notifier = new BaseNotifier();
        // Starts with a visible 1, so the case with status 0 proves that the badge gets hidden
        // again.
        notifier.SetNotifier(1, -1);
        NotifierWidget badge = new UiBuilder().Notifier(_stage.Canvas);
        badge.Init(notifier);

        notifier.SetNotifier(status, reward);

        Assert.Equal(shown, Shown(badge));
    }

    [Fact]
    public void A_badge_catches_up_when_it_is_activated_again()
    {
        var notifier = new BaseNotifier();
        NotifierWidget badge = new UiBuilder().Notifier(_stage.Canvas);
        badge.Init(notifier);
        badge.SceneObject.SetActive(false);
        notifier.IncrementNotifier();
        badge.SceneObject.SetActive(true);
        Assert.Equal("1", Shown(badge));

        // The second increment shows that the badge is listening again, and did not just read the
        // value once on activation.
        notifier.IncrementNotifier();
        Assert.Equal("2", Shown(badge));
    }

    [Fact]
    public void The_menu_adds_up_what_lies_behind_it_and_reports_only_visible_changes()
    {
        var manager = new GameNotificationManager();
        INotifierStatus menu = manager.GetNotifierByType(NotifierType.HudMenu);
        List<int> reported = [];
        menu.StatusUpdated += () => reported.Add(menu.GetStatus());

        manager.GetNamedNotifier("Settings").IncrementNotifier();
        manager.GetBasketNotifier().SetNotifier(2, 2);
        manager.GetBasketNotifier().SetNotifier(2, 1);
        manager.GetChatNotifier().IncrementNotifier();
        manager.GetDailyTriviaNotifier().DecrementNotifier();
        manager.GetBasketNotifier().Hide(true);
        manager.GetBasketNotifier().IncrementNotifier();
        manager.GetBasketNotifier().Hide(false);
        manager.DeInit();
        manager.GetBasketNotifier().ResetNotifier();

        // Settings gives 1 and the basket's 2 makes 3. The basket's changed reward is reported
        // although the sum stays 3. Hiding the basket leaves 1, which shows that chat is not part
        // of the sum. The increment made while hidden is silent and appears on showing: 1 + 3 = 4.
        // After DeInit the reset is not reported.
        Assert.Equal([1, 3, 3, 1, 4], reported);
    }

    [Fact]
    public void The_help_desk_badge_shows_the_number_of_unread_replies()
    {
        var desk = new HelpDesk();
        var context = new EngineContext();
        context.AddServiceToRegister<IHelpDeskManager>(desk);
        context.RegisterContext(null);
        var notifier = new HelpDeskNotifier();
        // The fake desk returns finished tasks, so the status can be read right after this call
        // without waiting.
        notifier.Init(context).Forget();
        Assert.Equal(3, notifier.GetStatus());

        foreach (int unread in new[] { 5, 2, 0 })
        {
            // Handler is filled only by SetUnreadCountChangedHandler, so this call throws if the
            // notifier did not register there.
            desk.Handler!(unread);
            Assert.Equal(unread, notifier.GetStatus());
        }
    }

    /// <summary>
    /// Gives null when the label is inactive, so a hidden badge differs from one with an empty
    /// text.
    /// </summary>
    private static string? Shown(NotifierWidget badge) =>
        badge._notificationText!.SceneObject.ActiveInHierarchy ? badge._notificationText.Text : null;

    private sealed class HelpDesk : IHelpDeskManager
    {
        public Action<int>? Handler { get; private set; }

        public Task ShowTicketOrHelp() => Task.CompletedTask;

        public void SetUnreadCountChangedHandler(Action<int>? handler) => Handler = handler;

        public Task<int> GetUnreadCountAsync(Action<int>? handler) => Task.FromResult(3);

        public Task ShowHelpCenter() => Task.CompletedTask;

        public Task ShowAllMyTickets() => Task.CompletedTask;

        public Task<bool> HasNewTicketResponse(Action<int>? handler) => Task.FromResult(true);

        public void Init(IContext context)
        {
        }

        public void Restart(bool logout)
        {
        }
    }
}
