/*
 * Turns what happens in the chat into calls on the chat and social managers, usually after the
 * presenter has had a chance to report a connection problem. Results come back through callbacks,
 * and failures are shown on the presenter's error screen. Texts whose sending failed take a longer
 * path: Post stamps a message with a local id, its failure handler stores the text under that id
 * and puts it into the draft, and WithdrawArrivedTexts takes it out again once a message with that
 * id is among the chat manager's messages. ChangeReturnedTexts keeps the stored texts and the
 * draft in step, so changes to the stored texts must go through it.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.TeamEvents;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Carries out what the player does in the chat.</summary>
internal sealed class ChatHandlers(SocialViewPresenter screen, IContext context, ActivityRewardsManager activityRewards)
{
    private const string SEND_HELP_NO_INTERNET_ERROR = "SEND_HELP_NO_INTERNET_ERROR";
    private const string SEND_HELP_SERVER_ERROR = "SEND_HELP_SERVER_ERROR";

    private readonly ISocialManager _socialManager = context.Resolve<ISocialManager>();
    private readonly IChatManager _chatManager = context.Resolve<IChatManager>();

    /// <summary>The texts that were not posted, with which the input field begins, by the local id of their message.</summary>
    private readonly OrderedDictionary<string, string> _returnedTexts = [];

    /// <param name="onSendingStart">Runs only if the message is really sent.</param>
    public void SendMessageRequestHandler(string text, Action onSendingStart)
    {
        if (screen.TryHandleConnectionProblem(needsChat: true))
            return;

        // Runs before the post, so that nothing it does to the screen can overwrite a text that an
        // immediate failure puts back.
        onSendingStart();
        Post(new ChatMessageRequest { MessageType = nameof(MessageType.Regular), Text = text },
            activityRewards.TryRewardRegularMessage);
    }

    /// <summary>Posts a text. If that fails, the text goes back into the input field.</summary>
    public void Post(ChatMessageRequest request, Action? onPosted = null)
    {
        // The id travels in the message's properties. It is what later links a returned text to a
        // message that arrived after all.
        string localId = Guid.NewGuid().ToString();
        // Remembered at sending time, because the player may have changed teams by the time a
        // failure is reported.
        string? teamUid = _socialManager.CurrentTeam?.TeamUid;
        request.AdditionalProperties ??= [];
        request.AdditionalProperties[ChatProperties.LocalMessageId] = localId;
        _chatManager.SendMessage(request, onPosted, OnFailure);

        void OnFailure()
        {
            // A late failure is dropped without an error if the screen is gone or the team is
            // another one, so a text meant for one team never lands in the draft for the next.
            if (!screen.IsAlive() || teamUid != _socialManager.CurrentTeam?.TeamUid)
                return;

            ChangeReturnedTexts(() => _returnedTexts[localId] = request.Text ?? "");
            screen.ShowError("TEAM_CHAT_SEND_ERROR");
        }
    }

    /// <summary>
    /// Takes the texts out of the input field whose messages have arrived after all, so that they are not sent twice.
    /// </summary>
    public void WithdrawArrivedTexts()
    {
        // Copied into an array first, because the removal below changes the dictionary that a lazy
        // query would still be reading.
        string[] arrived = [.. _returnedTexts.Keys.Where(HasArrived)];
        if (arrived.Length == 0)
            return;

        // If the player has edited the returned texts, they are forgotten before this runs. The
        // removals then find nothing, and the edited draft stays whole.
        ChangeReturnedTexts(() => Array.ForEach(arrived, localId => _returnedTexts.Remove(localId)));
        screen._errorScreen.Hide();
    }

    /// <param name="onDone">Receives null, or the id of an error text.</param>
    public void HelpButtonClickedHandler(ChatMessage request, Action<string?> onDone)
    {
        if (IsOffline())
        {
            onDone(SEND_HELP_NO_INTERNET_ERROR);
            return;
        }

        // On failure the screen shows the fixed server error, while the caller receives the
        // manager's own error.
        _socialManager.SendHelp(request, (success, error) =>
        {
            if (!success)
                screen.ShowError(SEND_HELP_SERVER_ERROR);

            onDone(success ? null : error);
        });
    }

    /// <summary>
    /// Offline counts as a failed claim. The caller learns only whether it worked, as the manager's
    /// error is discarded here.
    /// </summary>
    public void ClaimIapClickedHandler(ChatMessage gift, string productUid, Dictionary<string, int> reward, Action<bool> onDone)
    {
        if (IsOffline())
            onDone(false);
        else
            _socialManager.ClaimIap(gift, productUid, reward, (success, _) => onDone(success));
    }

    /// <summary>
    /// The callback runs after success, after failure and when offline, so the caller can end its
    /// waiting state in one place.
    /// </summary>
    public void NudgeTeamEventRequestHandler(Action onDone)
    {
        if (IsOffline())
        {
            onDone();
            return;
        }

        _socialManager.NudgeTeamCoop((success, error) =>
        {
            if (!success)
                screen.ShowError(error);

            onDone();
        });
    }

    /// <summary>Opens the highest-priority team event if it is of that type. Otherwise the event of the nudge is over.</summary>
    public void NudgeTeamCoopClickedHandler(Type eventType)
    {
        if (screen.TryHandleConnectionProblem())
            return;

        var events = context.Resolve<ITeamEventManager>();
        // Only the top event is compared, so an event of the wanted type that ranks second is also
        // reported as over. Subclasses of the type match.
        if (events.GetHighestPriorityEvent() is not { } teamEvent || !eventType.IsInstanceOfType(teamEvent))
        {
            context.Resolve<IOverlayDialogManager>().ShowFloatingText(screen.Transform, "START_LEVEL_EVENT_OVER");
            return;
        }

        events.TryToShowEvent(teamEvent, shouldProcess: !teamEvent.Joined);
        _socialManager.HideSocialModal();
    }

    /// <summary>Opens the context dialog of a message, or closes the one that is open.</summary>
    public void MessageClickHandler(BaseMessageView view, bool isIceBreakerAnswersScreen)
    {
        // One dialog serves all messages, so a click on a second message while it is open only
        // closes it. Another click is needed to open it there.
        MessageContextDialog dialog = screen._messageContextDialog;
        if (dialog.IsShown)
        {
            dialog.Hide();
            return;
        }

        dialog.Setup(
            view,
            isIceBreakerAnswersScreen,
            (message, reactionUid) => ReactionSelectedHandler(message, reactionUid, dialog.Hide),
            new MessageActionsDialog.Callbacks(DeleteMessageHandler, FlagMessageHandler));
        dialog.Show();
    }

    /// <summary>
    /// A reaction closes the viewer only if it fails, whereas the delete and flag callbacks are
    /// chained with the hiding.
    /// </summary>
    public void AttachmentClickHandler(ChatMessage message)
    {
        AttachmentScreen viewer = screen._attachmentScreen;
        viewer.Setup(message);
        viewer.Interactions.Setup(
            message,
            _chatManager.IsLocalUser(message.Sender?.Id),
            (reacted, reactionUid) => ReactionSelectedHandler(reacted, reactionUid, viewer.Hide),
            new MessageActionsDialog.Callbacks(DeleteMessageHandler, FlagMessageHandler).Then(viewer.Hide));
    }

    /// <summary>
    /// The failure callback also covers a connection problem. Nothing is reported on success, so
    /// callers must not wait for an answer.
    /// </summary>
    public void ReactionSelectedHandler(ChatMessage message, string reactionUid, Action onFailure)
    {
        if (screen.TryHandleConnectionProblem())
            onFailure();
        else
            _chatManager.SendReaction(message, reactionUid, null, onFailure);
    }

    public void DeleteMessageHandler(ChatMessage message)
    {
        if (!screen.TryHandleConnectionProblem())
            _chatManager.DeleteMessage(message, null, () => screen.ShowError(SEND_HELP_SERVER_ERROR));
    }

    public void FlagMessageHandler(ChatMessage message)
    {
        if (screen.TryHandleConnectionProblem())
            return;

        _chatManager.FlagMessage(message, Confirm, () => screen.ShowError(SEND_HELP_SERVER_ERROR));

        void Confirm()
        {
            // The answer may come after the player has left the chat, so the thanks appear only if
            // the screen still exists and is in view.
            if (screen.IsAlive() && screen.IsVisible())
                screen._errorScreen.SetupInfoMessage(ErrorScreen.TeamInfoTitle, "TEAM_INFO_SCREEN_REPORT_TEXT");
        }
    }

    /// <summary>Keeps what the player has typed behind the returned texts. Once they are edited, they belong to that.</summary>
    private void ChangeReturnedTexts(Action change)
    {
        // With "hi" and "ok" returned, the draft "hi ok bye" splits into "hi ok" and the typed
        // "bye". Removing "hi" then gives "ok bye". Had the player changed the start to "hi, ok
        // bye", both entries would be forgotten and the whole draft would count as typed.
        string draft = screen._teamChatView.Draft;
        if (!draft.StartsWith(Join(), StringComparison.Ordinal))
            _returnedTexts.Clear();

        // Joined anew because the entries may just have been cleared, which makes the prefix
        // empty. It must be cut off before the change, which alters the prefix length.
        string typed = draft[Join().Length..].TrimStart();
        change();
        // Empty parts are left out, so no stray space appears when nothing is returned or nothing
        // is typed.
        screen._teamChatView.Draft = string.Join(' ', new[] { Join(), typed }.Where(static text => text.Length > 0));

        string Join() => string.Join(' ', _returnedTexts.Values);
    }

    private bool HasArrived(string localId) =>
        _chatManager.Messages.Values.Any(message => message.Property(ChatProperties.LocalMessageId) == localId);

    /// <summary>
    /// More than a query: a connection problem is handled by the presenter and also passed to the
    /// chat manager.
    /// </summary>
    private bool IsOffline()
    {
        if (!screen.TryHandleConnectionProblem())
            return false;

        _chatManager.HandleNoInternetConnection();
        return true;
    }
}
